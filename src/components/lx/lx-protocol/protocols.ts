import { readProtocol } from './protocol-text'

type Load = () => Promise<{ default: string }>

const platformProtocol: Load = () => import('./texts/platformProtocol.md?raw')
const privateProtocol: Load = () => import('./texts/privateProtocol.md?raw')
const lastPolicy = '2023年10月17日'

/** The agreements by name. The sibling product's texts are those of the app with a few parts of their own. */
const protocols = {
  policy: { load: () => import('./texts/policy') },
  childProtection: { load: () => import('./texts/childProtection.md?raw') },
  platformProtocol: { load: platformProtocol },
  privateProtocol: { load: privateProtocol, names: { date: lastPolicy, systemDate: lastPolicy } },
  mituPlatformProtocol: { load: platformProtocol, names: { product: '觅途' } },
  mituPrivateProtocol: {
    load: privateProtocol,
    names: { product: '觅途', date: '2022年06月23日', systemDate: '2021年11月23日' },
  },
} satisfies Record<string, { load: Load; names?: Record<string, string> }>

export type ProtocolName = keyof typeof protocols

export async function loadProtocol(name: ProtocolName) {
  const { load, names }: { load: Load; names?: Record<string, string> } = protocols[name]
  return readProtocol((await load()).default, { product: '澜汐', ...names })
}
