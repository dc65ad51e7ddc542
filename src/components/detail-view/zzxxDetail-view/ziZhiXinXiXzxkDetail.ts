import { defineCertificate } from './licences/business-licence'

export default defineCertificate([{ label: '许可类型', value: 'type' }])
