import { reactive } from 'vue'
import type { StoredUser } from '@/api/account'
import { storedToken } from './login'
import { $api } from './request'
import { localStore } from '@/platform/local-store'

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
    const reply = await $api.checkToken({ token })
    if (!reply?.data.token || !reply.data.user) return
    localStore.set('token', reply.data.token)
    localStore.set('user', reply.data.user)
    authStore.setAuthInfo({ user: reply.data.user })
    if (success) setTimeout(success, successDelay)
  },
}
