import { storedUser } from '@/common/login'

/** The user whose data the open pages may show. */
let owner = storedUser().id

/** Whether the user of the open pages has left, so that nobody else may see them. */
export const hasOwnerLeft = () => owner !== undefined && owner !== storedUser().id

/** The user of now has the open pages, unless they are somebody's already. New ones are nobody's. */
export function ownPages(areNew = false) {
  if (areNew) owner = undefined
  owner ??= storedUser().id
}
