import { ShortLived } from './short-lived'

const lockMinutes = 15
const allowedTries = 5

/** Counts the wrong tries to prove a phone number. Too many lock the number for a while. */
export class Tries {
  private readonly wrong = new ShortLived<number>(lockMinutes)

  constructor(private readonly secret: string) {}

  lockOf(mobile: string) {
    const isLocked = (this.wrong.get(mobile) ?? 0) >= allowedTries
    return isLocked ? `${this.secret}错误次数过多，请${lockMinutes}分钟后再试` : undefined
  }

  /** Answers why a try doesn't count. */
  count(mobile: string, isRight: boolean, problem: string) {
    const lock = this.lockOf(mobile)
    if (lock) return lock
    if (isRight) {
      this.forget(mobile)
      return undefined
    }
    this.wrong.set(mobile, (this.wrong.get(mobile) ?? 0) + 1)
    return this.lockOf(mobile) ?? problem
  }

  forget(mobile: string) {
    this.wrong.take(mobile)
  }
}
