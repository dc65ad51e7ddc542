const table = {
  'zh-CN': {
    loading: '正在加载文档',
    failed: '没有加载成功',
    hint: '请检查网络后再试',
    retry: '重新加载',
    zoomOut: '缩小',
    zoomIn: '放大',
    download: '下载',
  },
  'zh-TW': {
    loading: '正在載入文件',
    failed: '沒有載入成功',
    hint: '請檢查網路後再試',
    retry: '重新載入',
    zoomOut: '縮小',
    zoomIn: '放大',
    download: '下載',
  },
  'en-US': {
    loading: 'Loading the document',
    failed: 'The document did not load',
    hint: 'Check the network, then try again',
    retry: 'Reload',
    zoomOut: 'Zoom out',
    zoomIn: 'Zoom in',
    download: 'Download',
  },
  ja: {
    loading: '文書を読み込んでいます',
    failed: '読み込めませんでした',
    hint: 'ネットワークを確認して、もう一度お試しください',
    retry: '再読み込み',
    zoomOut: '縮小',
    zoomIn: '拡大',
    download: 'ダウンロード',
  },
}

export type Texts = (typeof table)['zh-CN']

const rules: [RegExp, keyof typeof table][] = [
  [/^zh-(?:tw|hk|mo|hant)/i, 'zh-TW'],
  [/^zh/i, 'zh-CN'],
  [/^en/i, 'en-US'],
  [/^ja/i, 'ja'],
]

/** The texts of the first wanted language that the viewer knows. */
export function textsFor(languages: readonly string[]) {
  const locale =
    languages.map((language) => rules.find(([pattern]) => pattern.test(language))?.[1]).find(Boolean) ??
    'zh-CN'
  return { locale, texts: table[locale] }
}
