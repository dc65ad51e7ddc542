import type { Call } from '../src/api/call'
import type { Account } from './accounts'
import type { StrangeField } from './strange-field'

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a handler takes what its own call sends
type AnyCall = Call<any, any>

type RequestOf<C> = C extends { types?: (request: infer Request) => unknown } ? Request : never
type ReplyOf<C> = C extends { types?: (request: never) => infer Reply } ? Reply : never

/** JSON keeps its types; query and form fields reach a server as text, whatever the app put in. */
type Received<C extends AnyCall> =
  C extends Call<never, unknown, 'json'>
    ? RequestOf<C>
    : RequestOf<C> extends object
      ? { [Key in keyof RequestOf<C>]: string }
      : Record<string, string>

export interface Context {
  /** Who asks; nobody for a guest. */
  account?: Account
  headers: Headers
}

export type Handler = (request: never, context: Context) => unknown

type Answers<Calls extends Record<string, AnyCall>> = {
  [Name in keyof Calls]?: (
    request: Received<Calls[Name]>,
    context: Context,
  ) => ReplyOf<Calls[Name]> | Answer | Promise<ReplyOf<Calls[Name]> | Answer>
}

type Checked<Given, Calls extends Record<string, AnyCall>> = {
  [Name in keyof Given]: Given[Name] extends (...values: never[]) => infer Result
    ? Known<StrangeField<Exclude<Awaited<Result>, Answer>, ReplyOf<Calls[Name & string]>>>
    : unknown
}
type Known<Field> = [Field] extends [never] ? unknown : { 'the reply has no field': Field }

/** The answers to the calls of one area. A call without an answer here fails with a plain message. */
export function handlers<Calls extends Record<string, AnyCall>, Given extends Answers<Calls>>(
  calls: Calls,
  answers: Given & Checked<Given, Calls>,
): [AnyCall, Handler][] {
  return Object.entries(answers).map(([name, answer]) => [calls[name]!, answer as Handler])
}

/** A reply that is more than the data of a success. */
export class Answer {
  constructor(
    readonly body: object,
    readonly status = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

/** Fields beside `code` at the top of the envelope. */
export const topLevel = (fields: object) => new Answer({ code: 20000, msg: '', ...fields })

/** The call fails and the user reads why. 8888 is the one code whose message the app always shows itself. */
export const refuse = (msg: string, code = 500) => new Answer({ code, msg, data: null })

const notLoggedIn = () => new Answer({ code: 401, msg: '请先登录' }, 401)

/** Wraps a handler that only answers logged-in users. */
export const forUsers =
  <Request, Reply>(answer: (request: Request, context: Context & { account: Account }) => Reply) =>
  (request: Request, context: Context): Reply | Answer =>
    context.account ? answer(request, { ...context, account: context.account }) : notLoggedIn()
