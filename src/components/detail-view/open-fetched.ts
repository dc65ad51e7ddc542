import { hideLoading, showLoading } from '@/common/loading'
import { showQueryFailure } from '@/hooks/entity'
import { getCurrentPage } from '@/hooks/util'

let isFetching = false

/** Opens what a tap has to fetch first. Further taps are ignored until then. */
export async function openFetched<Value>(
  fetch: () => Promise<Value | undefined>,
  open: (value: Value) => void,
) {
  if (isFetching) return
  isFetching = true
  const page = getCurrentPage()
  showLoading()
  try {
    const value = await fetch()
    // Whoever went back meanwhile wants to stay there.
    if (value && page === getCurrentPage()) open(value)
  } catch (error) {
    showQueryFailure(error)
  } finally {
    hideLoading(0)
    isFetching = false
  }
}
