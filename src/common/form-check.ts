import { promptUi } from '@/platform/prompt-ui'

/** What a form must fulfil, with the text for a user whose form doesn't. */
export type FormCheck = [isFine: unknown, problem: string]

/** Shows the first problem of a form; true when there is none. */
export function isComplete(checks: FormCheck[]) {
  const problem = checks.find(([isFine]) => !isFine)?.[1]
  if (problem) promptUi.toast(problem)
  return !problem
}
