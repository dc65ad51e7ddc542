/** What the service sends to people stands on the console: it is their phone and their mailbox here. */
export const sendSms = (mobile: string, text: string) => console.info(`[短信] ${mobile} ${text}`)

export const sendMail = (address: string, subject: string, text: string) =>
  console.info(`[邮件] ${address} ${subject}\n${text}`)
