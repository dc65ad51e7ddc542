import { defineCertificate } from './licences/business-licence'

export default defineCertificate()
