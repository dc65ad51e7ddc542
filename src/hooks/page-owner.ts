import { storedUser } from '@/common/login'
import { localStore } from '@/platform/local-store'
import { runMemory } from '@/platform/run-memory'

/** Names the user whose data the open pages may show. Pages that only guests have seen are nobody's. */
const key = 'page_owner'
const userId = () => String(storedUser().id ?? '')

/** Whether the open pages are those of a user who is no longer logged in. Nobody else may see them. */
export function hasOwnerLeft() {
  const owner = runMemory.get(key)
  return owner !== '' && owner !== userId()
}

/** Gives the open pages to the user who is logged in, unless they have an owner. New pages have none yet. */
export function ownPages(areNew = false) {
  if (areNew || !runMemory.get(key)) runMemory.set(key, userId())
}

ownPages()

/** Another tab has logged somebody else in. A mere logout leaves the pages open for the next login. */
export const onOtherUser = (leave: () => void) =>
  localStore.onOtherChange('user', () => {
    if (!userId() || !hasOwnerLeft()) return
    ownPages(true)
    leave()
  })
