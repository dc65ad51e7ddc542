import { beforeEach, expect, test, vi } from 'vitest'
import { startNewest } from '@/platform/app-runtime'
import { appVersion } from '@/platform/device-probe'
import { httpTransport } from '@/platform/http-transport'
import { localStore } from '@/platform/local-store'
import { prompts } from '@/platform/prompt-ui'
import { getCurrentVersionCode, installNewVersion } from './version'

vi.mock('@/platform/app-runtime', () => ({ installsPackages: false, startNewest: vi.fn() }))

beforeEach(() => void vi.spyOn(httpTransport, 'download'))

test('where no package can be installed, an update starts the newest app', async () => {
  const showButtons = vi.fn()
  vi.mocked(startNewest).mockResolvedValueOnce()
  await installNewVersion('https://lanxi.example/app.apk', showButtons, showButtons)
  expect(showButtons).not.toHaveBeenCalled()

  vi.mocked(startNewest).mockRejectedValueOnce(new Error('offline'))
  await installNewVersion('https://lanxi.example/app.apk', showButtons, showButtons)
  expect(showButtons).toHaveBeenCalledOnce()
  expect(prompts.toast?.title).toBe('更新失败')
  expect(httpTransport.download).not.toHaveBeenCalled()
})

test('the version is that of the build that runs, not what an older one has stored', () => {
  localStore.set('app_versionCode', 1)
  expect(getCurrentVersionCode()).toBe(appVersion.code)
})
