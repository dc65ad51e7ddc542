const folder = '/static/ui/icons'

const inFolder = (type: 'png' | 'svg', names: string) =>
  Object.fromEntries(names.split(/\s+/).map((name) => [name, `${folder}/${name}.${type}`]))

/** The app's icons by name. */
export const icons: Record<string, string> = {
  ...inFolder(
    'png',
    `arrow arrow2 arrow3 input-search input-idcard input-clear dustbin logo-avatar logo-risk unfold fold checked
    filter-arrow2 empty-data refresh index-logo scan setting me_export me_history me_monitor me_collect remove
    graph_sq graph_zk graph_sq2 graph_zk2 graph_refresh graph_hp graph_sp success ai-magic weixin weixin-white apple`,
  ),
  ...inFolder(
    'svg',
    `close password-none password-visible cheked filter-arrow filter-arrow-checked tel mail domain export-search
    risk_arrow`,
  ),
  'right-arrow': '/static/ui/icon-arrow.png',
  ftp: `${folder}/ftp-loading.png`,
  qrcode: '/static/ui/detail/qrcode.png',
}
