// Stands in the start pages: without one of its files the app can't say itself why it doesn't start.
const tell = (problem) => {
  const splash = document.getElementById('splash')
  if (splash)
    splash.innerHTML = `<p role="alert">${problem}</p><button type="button" onclick="location.reload()">重新加载</button>`
}

function watchStart() {
  const offline = '澜汐没有打开，请检查网络后再试'
  const patience = setTimeout(tell, 15000, offline)
  const onScript = ({ type, target }) => {
    // What an older browser lacks comes before the app, which may still be missing.
    if (target.type !== 'module' || (type === 'load' && target.src.includes('older-browsers'))) return
    clearTimeout(patience)
    if (type !== 'error') return
    // Without what an older browser lacks the app would start and fail later.
    if (![].with) stop()
    tell(offline)
  }
  document.addEventListener('load', onScript, true)
  document.addEventListener('error', onScript, true)
  try {
    localStorage.getItem('')
  } catch {
    tell('请在浏览器设置中允许网站保存数据')
  }
}

// Around a page inside the app, the app says it.
if (parent === self) watchStart()
