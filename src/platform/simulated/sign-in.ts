import { askOver, openOverlay } from '../overlay'
import { phoneMemory } from '../phone-memory'
import { SignInError } from '../sign-in-error'
import type { OneTapAuthorisation, OneTapPage } from '../sign-in-providers'
import CarrierPage from './carrier-page.vue'
import { askProvider, type Person } from './providers'
import Question from './question.vue'
import { isInstalled } from './wechat'

export const hasSimCard = () => phoneMemory.get('sim') !== 'none'

let isTicked = false
let closePage = () => {}

export const isTermsBoxTicked = () => isTicked
export const closeOneTapPage = () => closePage()

export function openOneTapPage(page: OneTapPage) {
  closePage()
  isTicked = false
  return new Promise<OneTapAuthorisation>((resolve, reject) => {
    const fail = (errCode: number, errMsg: string) => reject(new SignInError(errCode, errMsg))
    const onClose = () => {
      closePage()
      fail(30003, '用户关闭验证界面')
    }
    const close = openOverlay(
      CarrierPage,
      {
        page,
        onTick: (value: boolean) => (isTicked = value),
        onClose,
        onOther: () => fail(30002, '用户点击了其他登录方式'),
        onBreak: () => fail(30005, '运营商网络没有回应'),
        onConfirm: (person: Person) =>
          askProvider<OneTapAuthorisation>('one-tap', { person }).then(resolve, reject),
      },
      onClose,
    )
    closePage = () => {
      closePage = () => {}
      close()
    }
  })
}

/** Who agrees, or the code of an error. */
type Decision = Person | number

const cancelled = { weixin: -2, apple: 1001 }

async function decide(from: 'weixin' | 'apple', title: string, text: string, errors: [number, string][]) {
  const answer = await askOver<Decision>(Question, {
    from: title,
    text,
    choices: [
      { text: '同意，我是样例账号的用户', answer: 'sample' },
      { text: '同意，我是新用户', answer: 'new' },
      ...errors.map(([code, name]) => ({ text: `${name}（${code}）`, answer: code })),
    ],
  })
  if (typeof answer === 'string') return answer
  throw new SignInError(answer ?? cancelled[from], '没有登录')
}

export async function weixinCode() {
  if (!isInstalled()) throw new SignInError(-8, '未安装微信')
  const person = await decide('weixin', '微信', '“澜汐”申请使用您的昵称和头像登录。', [
    [cancelled.weixin, '拒绝'],
    [-1, '授权出错'],
  ])
  return (await askProvider<{ code: string }>('weixin', { person })).code
}

export async function apple() {
  const person = await decide('apple', 'Apple ID', '使用您的 Apple ID 登录“澜汐”。', [
    [cancelled.apple, '取消'],
    [1000, '未知错误'],
    [1002, '返回值无效'],
    [1003, '请求未处理'],
    [1004, '授权失败'],
  ])
  return askProvider<{ openid: string }>('apple', { person })
}
