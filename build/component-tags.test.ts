// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { tagResolver } from './component-tags'

vi.mock('node:path', async (load) => (await load<typeof import('node:path')>()).win32)

test('on Windows, too, a tag leads to a file that can be imported', () => {
  expect(tagResolver('src/components')('LxProtocol')).toEqual({
    from: 'src/components/lx/lx-protocol/lx-protocol.vue',
  })
})
