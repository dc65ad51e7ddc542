/** The page that shows the agreements, and what the service holds of the user. */
export const privacyCentre = '/pages/user/setting/privacy/index'

/** What the user agrees to before using the app. */
export const privacyTerms = {
  title: '用户协议及隐私政策',
  greeting: '亲爱的用户，感谢您对澜汐的信任！',
  beforeDocuments: '我们根据相关法律制定了',
  documents: [
    { name: '《用户协议》', type: 'protocol' },
    { name: '《隐私政策》', type: 'policy' },
    { name: '《第三方信息共享清单》', type: 'sharing' },
  ],
  afterDocuments:
    '，请您在点击同意之前仔细阅读并充分理解相关条款，下方列举了重点条款，方便您了解自己的权利。我们在隐私政策中向您进行如下说明：',
  points: [
    '1、为了使您能使用相应的服务及功能，我们可能需要您授权。在您使用扫码登录、上传相关凭证时，可能会向您申请相册及相机权限。您可以在“我的-设置-隐私管理-隐私权限设置”管理您的上述授权。',
    '2、上述权限均不会默认、提前或强制开启收集信息，仅在您使用相应服务时获取您授权后，在授权的范围内访问。',
    '3、您可以在相关页面访问、修改、删除您的个人信息，我们也提供账号注销渠道。',
    '4、我们会采取业界先进的安全措施保护您的个人信息安全，未经您的同意，我们不会共享或对外提供您的信息。',
    '5、如您有任何疑问、意见或建议，您可通过澜汐公布的联系方式与我们联系。',
  ],
}
