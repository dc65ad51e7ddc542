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

const hasOtherUser = () => userId() !== '' && hasOwnerLeft()

/**
 * Before the pages open: another tab may log somebody else in, or has done so while this one slept. Then nothing may
 * stay, not even an open question. A mere logout leaves the pages open for the next login.
 */
export function watchOwner(restart: () => void) {
  if (hasOtherUser()) runMemory.clear()
  ownPages()
  localStore.onOtherChange('user', () => hasOtherUser() && restart())
}
