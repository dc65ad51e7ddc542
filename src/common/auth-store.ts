import { reactive } from 'vue'
import type { StoredUser } from '@/api/account'
import { loginMark, renewLogin, storedToken } from './login'
import { $api } from './request'

type AuthUser = Partial<StoredUser> & { isAuth: boolean }

const state = reactive({ user: { isAuth: false } as AuthUser, token: '' })
const successDelay = 150

/** The module `auth` of the app's state. */
export const authStore = {
  state,
  get isAuth() {
    return state.user.isAuth
  },
  get user() {
    return state.user
  },
  setState: (values: Partial<typeof state>) => Object.assign(state, values),
  setAuthInfo: ({ user }: { user: Partial<StoredUser> }) =>
    authStore.setState({ user: { ...user, isAuth: true } }),
  clearAuthInfo: () => authStore.setState({ user: { isAuth: false } }),
  async refreshUserInfo({ token = storedToken(), success }: { token?: string; success?: () => void }) {
    const mark = loginMark()
    const reply = await $api.checkToken({ token })
    if (!reply?.data.token || !reply.data.user || !renewLogin(mark, reply.data)) return
    authStore.setAuthInfo({ user: reply.data.user })
    if (success) setTimeout(success, successDelay)
  },
}
