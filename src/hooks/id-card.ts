import { ref } from 'vue'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { getIdCardNoInfo, type IdCardInfo } from '@/common/util'

/** What an identity number tells. The number itself is not kept; a masked one tells the same. */
export function useIdCardInfo() {
  const info = ref<Partial<IdCardInfo>>({})

  async function read(idCard?: string | null) {
    if (!idCard) return
    info.value = getIdCardNoInfo(idCard)
    const { areaCode } = info.value
    if (!areaCode) return
    try {
      const area = (await $api.getArea({ code: areaCode }))?.data
      info.value = { ...info.value, area: area?.fullName, province: area?.name1 }
    } catch (error) {
      logFailure('身份证号的地区', error)
    }
  }

  return { info, read }
}

/** 岑砚舟，男，1980年出生，浙江省杭州市人 */
export const describePerson = (name: string, { sex, year, area }: Partial<IdCardInfo>) =>
  [name, sex, year && `${year}年出生`, area && `${area}人`].filter(Boolean).join('，')
