import type { PermissionKind } from '@/hooks/permissions'

/** Why the app asks for a permission. */
export const permissionOptions: Partial<Record<PermissionKind, { title: string; content: string }>> = {
  camera: {
    title: '“澜汐”想访问您的相机',
    content: '澜汐需要您的同意才能访问相机，在网页端进行扫码登录',
  },
  storage: {
    title: '“澜汐”想访问您的照片',
    content: '澜汐需要您的同意才能访问相册，用于网页截图保存后查看。',
  },
}
