import type { Account } from './accounts'

/** Something that an area keeps for each user, made when it is first asked for. */
export function perAccount<Kept>(initial: (account: Account) => Kept) {
  const kept = new WeakMap<Account, Kept>()
  return (account: Account): Kept => {
    const known = kept.get(account)
    if (known !== undefined) return known
    const made = initial(account)
    kept.set(account, made)
    return made
  }
}
