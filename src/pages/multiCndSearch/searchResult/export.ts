import { $api, knownToUser } from '@/common/request'
import { validEmail } from '@/common/util'
import { searchFields, tagValue, type ConditionTag, type CustomerSubmitRecord } from '../description'

const accepted = [0, 1]
const repeated = -13

/** The description in words, as the record of the export keeps it. */
const inWords = (tags: ConditionTag[]) =>
  Object.fromEntries(
    tags.map((tag) => [tag.basic ? `basic_${tag.key}` : tag.key, `${tag.name}：${tagValue(tag)}`]),
  )

/** Ends once the export was accepted; fails with the text for the user otherwise. */
export async function exportCustomers(
  condition: CustomerSubmitRecord,
  tags: ConditionTag[],
  sendEmail: string,
  rows?: number,
) {
  // The address can still be given with the records of the exports.
  if (sendEmail && !validEmail(sendEmail)) throw new Error('请输入正确的邮箱')
  const reply = await $api.searchExport({
    exportType: 'free',
    sendEmail,
    exportCountInfo: rows ?? '',
    selectConditionData: JSON.stringify(searchFields(condition)),
    selectConditionDataName: JSON.stringify(inWords(tags)),
  })
  if (!reply) throw knownToUser
  const state = Number(reply.data?.state)
  if (state === repeated) throw new Error('该次查询结果已经导出')
  if (!accepted.includes(state)) throw new Error('数据导出失败，请稍后重新查询后再导出')
}
