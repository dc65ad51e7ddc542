import { underIndicator } from '@/common/loading'
import { $api } from '@/common/request'
import { oneAtATime } from '@/common/timing'
import { showQueryFailure } from '@/hooks/entity'
import { whileHere } from '@/hooks/util'

const fetchOne = oneAtATime((fetch: () => Promise<unknown>) => underIndicator(fetch))

/** The whole record behind a row; nothing means that the login has ended. A reply without it has failed. */
export async function fetchRecord(asked: Parameters<typeof $api.queryRiskDetailV2>[0]) {
  const reply = await $api.queryRiskDetailV2(asked)
  if (reply && !reply.data) throw new Error('The record is missing')
  return reply?.data
}

/** Opens what a tap has to fetch first. Further taps are ignored until then. */
export async function openFetched<Value>(
  fetch: () => Promise<Value | undefined>,
  open: (value: Value) => void,
) {
  const isHere = whileHere()
  try {
    const value = (await fetchOne(fetch)) as Value | undefined
    if (value && isHere()) open(value)
  } catch (error) {
    showQueryFailure(error)
  }
}
