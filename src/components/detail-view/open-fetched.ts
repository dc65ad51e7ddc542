import { underIndicator } from '@/common/loading'
import { oneAtATime } from '@/common/timing'
import { showQueryFailure } from '@/hooks/entity'
import { getCurrentPage } from '@/hooks/util'

const fetchOne = oneAtATime((fetch: () => Promise<unknown>) => underIndicator(fetch))

/** Opens what a tap has to fetch first. Further taps are ignored until then. */
export async function openFetched<Value>(
  fetch: () => Promise<Value | undefined>,
  open: (value: Value) => void,
) {
  const page = getCurrentPage()
  try {
    const value = (await fetchOne(fetch)) as Value | undefined
    // Whoever went back meanwhile wants to stay there.
    if (value && page === getCurrentPage()) open(value)
  } catch (error) {
    showQueryFailure(error)
  }
}
