import type { Random } from './random'

const signs = '0123456789ABCDEFGHJKLMNPQRTUWXY'
const organisationWeights = [3, 7, 9, 10, 5, 8, 4, 2]

const weighted = (values: number[], weightAt: (index: number) => number) =>
  values.reduce((sum, value, index) => sum + value * weightAt(index), 0)

function organisationCode(random: Random) {
  const digits = `MA${random.digits(6)}`
  const values = [...digits].map((sign) => Number.parseInt(sign, 36))
  const check = (11 - (weighted(values, (index) => organisationWeights[index]!) % 11)) % 11
  return digits + (check === 10 ? 'X' : check)
}

/** A unified social credit code with right check signs: register and kind, region, organisation. */
export function inventCreditCode(random: Random, register: string, region: string) {
  const code = register + region + organisationCode(random)
  const values = [...code].map((sign) => signs.indexOf(sign))
  return code + signs[(31 - (weighted(values, (index) => 3 ** index % 31) % 31)) % 31]
}

/** The organisation's own number within its credit code. */
export const organisationNumber = (creditCode: string) => `${creditCode.slice(8, 16)}-${creditCode[16]}`
