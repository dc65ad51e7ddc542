import { get, postForm, type Fields } from './call'

/** The signed-in user as the backend gives it and the phone keeps it. */
export interface StoredUser {
  id: number | string
  mobile: string
  nickName?: string
  email?: string
  /** Set when a WeChat account is bound. */
  unionid?: string
  appleId?: string
  inviteCode?: string
  canShare?: boolean
}

export interface LoginData {
  token: string
  user: StoredUser
  /** "0" for an account that this login registered. */
  userState: string
}

export interface PasswordForm {
  mobile: string
  smsCode: string
  password: string
}

/** An order for a check of the user's face by an outside service. */
export interface FaceCheckOrder {
  /** True when the check may start. */
  success: boolean
  orderNo?: string
  /** Page of the service that looks at the face. */
  certifyUrl?: string
  /** "max_retry_times" once today's checks are used up. */
  errCode?: string
  errMsg?: string
}

/** How much the service holds about the user, and what of it. */
export interface PersonPrivacyInfo {
  accountCount: number
  email: string[]
  emailCount: number
  ipCount: number
  ipList: string[]
  monitorCount: number
}

export const account = {
  checkLogin: get<{ uuid: string }, { state: 0 } | ({ state: 1 } & LoginData)>(
    'wechat/miniprogram/checkLogin',
  ),
  wechatLogin: get<{ code: string }, { isRegUser: false } | ({ isRegUser: true } & LoginData)>(
    'wechat/sdk/login',
  ),
  checkAppleId: get<{ appleId: string }, number>('checkAppleId'),
  loginByApple: postForm<{ appleId: string; mobile?: string; smsCode?: string }, LoginData | undefined>(
    'loginByApple',
  ),
  loginOrReg: postForm<{ mobile: string; smsCode: string; inviteCode?: string }, LoginData>('loginOrReg'),
  loginByPass: postForm<{ mobile: string; password: string; inviteCode?: string }, LoginData>('loginByPass'),
  loginRoot: postForm<{ mobile: string; inviteCode?: string }, LoginData>('loginRoot'),
  sendSmsCode: postForm<{ mobile: string; uuid: string; captcha: string }>('sendSmsCodeNew'),
  loginQrCode: postForm<{ qrCode: string }>('loginQrCode'),
  checkToken: postForm<{ token: string }, { isExpired: number; token?: string; user?: StoredUser }>(
    'checkToken',
  ),
  getUserInfo: get<object, StoredUser>('user/getInfo'),
  saveUser: postForm<{ nickName: string } | { email: string }>('user/saveUser'),
  unBind: postForm<object>('wechat/miniprogram/unBind'),
  updatePassword: postForm<PasswordForm>('user/updatePassword'),
  register: postForm<PasswordForm & { inviteCode?: string }, LoginData>('register/v1'),
  cancel: postForm<object>('cancel'),
  createOrder: postForm<
    { name: string; idCard: string; returnUrl: string; platform: 'h5'; metaInfo: string },
    FaceCheckOrder
  >('realPerson/createOrder'),
  queryOrder: postForm<
    { orderNo: string; certifyId: string; platform: 'h5' },
    { success: boolean; errMsg?: string }
  >('realPerson/queryOrder'),
  queryFaceRecognitionNeeded: get<object, number>('realPerson/isFaceRecognitionNeeded'),
  queryPersonPrivacyInfo: get<object, PersonPrivacyInfo>('personPrivacy/info'),
  sendPersonPrivacyMail: get<{ email: string }>('personPrivacy/sendEmail'),
  logout: postForm<Fields>('logout'),
  logOut: postForm<Fields>('logOut'),
  checkRegister: postForm<Fields>('checkRegister'),
  updateUserName: postForm<Fields>('user/updateUserName'),
  updateGender: postForm<Fields>('user/updateGender'),
  updateComment: postForm<Fields>('user/updateComment'),
  getShareDataSign: get<Fields>('user/getShareDataSign'),
  getWeixinSign: postForm<Fields>('user/getWeixinSign'),
}
