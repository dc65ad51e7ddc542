import { calls } from '../../src/api'
import { accountOf, addAccount, findAccount, removeAccount, signIn, signInOrRegister } from '../accounts'
import { faceCheckResult, needsFaceCheck, startFaceCheck } from '../face-check'
import { Answer, forUsers, handlers, refuse } from '../handlers'
import { sendMail } from '../outbox'
import { finishedLogin, isProven, useProof, weixinUserOf } from '../providers'
import { sendCode, useCode } from '../sms-codes'
import { Tries } from '../tries'
import { useWebLoginCode } from '../web-login'

/** The app shows the message of this code itself. */
const shown = 8888

/** The action, or the reason why not. */
const unless = <Reply>(problem: string | undefined, action: () => Reply) =>
  problem ? refuse(problem, shown) : action()

const hasPasswordForm = (password: string) => /^(?=.*[A-Za-z])(?=.*\d).{8,20}$/.test(password)

const passwordTries = new Tries('密码')

/** Succeeds without a login; the text says what is missing. */
const noLogin = (msg: string) => new Answer({ code: 20000, msg, data: null })

export const account = handlers(calls.account, {
  loginByPass({ mobile, password }) {
    const found = findAccount(mobile)
    const isRight = Boolean(found?.password) && found?.password === password
    return unless(passwordTries.count(mobile, isRight, '手机号或密码不正确'), () => signIn(found!))
  },
  loginOrReg: ({ mobile, smsCode }) => unless(useCode(mobile, smsCode), () => signInOrRegister(mobile)),
  loginRoot: ({ mobile }, { headers }) =>
    useProof(headers, mobile) ? signInOrRegister(mobile) : refuse('本机号码未经验证，请重新登录', shown),

  checkAppleId: ({ appleId }) => (findAccount(appleId, 'appleId') ? 1 : 0),
  loginByApple({ appleId, mobile, smsCode }, { headers }) {
    if (!isProven(headers, appleId)) return refuse('Apple 登录已失效，请重新登录', shown)
    const known = findAccount(appleId, 'appleId')
    if (known) {
      useProof(headers, appleId)
      return signIn(known)
    }
    if (!mobile) return noLogin('请绑定手机号')
    const problem = smsCode
      ? useCode(mobile, smsCode)
      : useProof(headers, mobile)
        ? undefined
        : '手机号未经验证'
    return unless(problem, () => {
      if (findAccount(mobile)?.user.appleId) return noLogin('该手机号已绑定其他 Apple ID')
      useProof(headers, appleId)
      const login = signInOrRegister(mobile)
      login.user.appleId = appleId
      return login
    })
  },

  wechatLogin({ code }) {
    const unionid = weixinUserOf(code)
    if (!unionid) return refuse('微信授权已失效，请重新登录', shown)
    const found = findAccount(unionid, 'unionid')
    return found ? { isRegUser: true, ...signIn(found) } : { isRegUser: false }
  },
  checkLogin({ uuid }) {
    const login = finishedLogin(uuid)
    return login ? { state: 1, ...login } : { state: 0 }
  },
  unBind: forUsers((_, { account }) => void delete account.user.unionid),

  sendSmsCode({ mobile, uuid, captcha }) {
    const problem = sendCode(mobile, uuid, captcha)
    return problem ? refuse(problem) : undefined
  },
  // Only who has the code learns whether the number has an account.
  updatePassword({ mobile, smsCode, password }) {
    if (!hasPasswordForm(password)) return refuse('密码格式错误，请重新输入', shown)
    return unless(useCode(mobile, smsCode), () => {
      const found = findAccount(mobile)
      if (!found) return refuse('该手机号尚未注册', shown)
      found.password = password
      passwordTries.forget(mobile)
      return undefined
    })
  },
  register({ mobile, smsCode, password }) {
    if (!hasPasswordForm(password)) return refuse('密码格式错误，请重新输入', shown)
    return unless(useCode(mobile, smsCode), () => {
      if (findAccount(mobile)) return refuse('该手机号已注册', shown)
      return signIn(addAccount(mobile, password), '0')
    })
  },

  checkToken({ token }) {
    const found = accountOf(token)
    return found ? { isExpired: 0, token, user: found.user } : { isExpired: 1 }
  },
  loginQrCode: forUsers(({ qrCode }, { account }) => {
    const problem = useWebLoginCode(qrCode, account)
    return problem ? refuse(problem) : undefined
  }),

  getUserInfo: forUsers((_, { account }) => account.user),
  saveUser: forUsers((change: { nickName?: string; email?: string }, { account }) => {
    const { nickName, email } = change
    if (nickName && nickName.length <= 15) account.user.nickName = nickName
    else if (email?.includes('@')) account.user.email = email
    else return refuse('请填写昵称或邮箱', shown)
    return undefined
  }),
  cancel: forUsers((_, { account }) => removeAccount(account)),

  createOrder: forUsers(({ idCard, returnUrl }, { account }) => startFaceCheck(account, idCard, returnUrl)),
  queryOrder: forUsers(({ orderNo, certifyId }, { account }) => faceCheckResult(account, orderNo, certifyId)),
  queryFaceRecognitionNeeded: forUsers((_, { account }) => (needsFaceCheck(account) ? 1 : 0)),

  queryPersonPrivacyInfo: forUsers((_, { account }) => {
    const email = account.user.email ? [account.user.email] : []
    const ipList = ['203.0.113.24']
    return {
      accountCount: 1,
      email,
      emailCount: email.length,
      ipCount: ipList.length,
      ipList,
      monitorCount: account.monitors.length,
    }
  }),
  sendPersonPrivacyMail: forUsers(({ email }, { account }) =>
    sendMail(email, '个人信息导出', `${account.user.nickName}，您在澜汐的个人信息见附件。`),
  ),
})
