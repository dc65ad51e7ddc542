import { $api } from '@/common/request'

export interface Company {
  entId: string
  entName: string
}
export const isNamed = ({ entId, entName }: Company) => Boolean(entId || entName)

/** Whether the assistant knows a company. */
export async function isAiSampleEnt(company: Company) {
  if (!isNamed(company)) return false
  return Boolean((await $api.aiIsAiSampleEnt(company))?.data?.isSample)
}
