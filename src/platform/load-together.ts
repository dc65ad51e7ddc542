import { reloadIfUseful } from './app-reload'

const addressOf = (file: string) => import.meta.env.BASE_URL + file
const isStyle = (file: string) => file.endsWith('.css')

/** The styles that have been asked for, by file, until they fail. */
const styles = new Map<string, Promise<void>>()

/** Imports that have failed, by their code. Many browsers never ask for such a script again. */
const failed = new Set<string>()

const isInStartPage = (file: string) =>
  document.querySelector(`link[rel="stylesheet"][href="${addressOf(file)}"]`) !== null

function addStyle(file: string) {
  const link = document.createElement('link')
  Object.assign(link, { rel: 'stylesheet', crossOrigin: '', href: addressOf(file) })
  document.head.append(link)
  return new Promise<void>((done, fail) => {
    link.onload = () => done()
    link.onerror = () => {
      // The next asking goes to the server again.
      styles.delete(file)
      link.remove()
      fail(new Error(`${file} did not come`))
    }
  })
}

function styleOf(file: string) {
  if (!styles.has(file)) styles.set(file, isInStartPage(file) ? Promise.resolve() : addStyle(file))
  return styles.get(file)
}

/**
 * The build puts this around each `import()` and names all files that the import needs: they come at once instead of
 * one after the other. A module waits for its styles.
 */
export const __vitePreload = async <Module>(load: () => Promise<Module>, files: string[] = []) => {
  // One that doesn't come fails the import itself.
  for (const file of files) if (!isStyle(file)) import(/* @vite-ignore */ addressOf(file)).catch(() => {})
  try {
    await Promise.all(files.filter(isStyle).map(styleOf))
    return await load()
  } catch (error) {
    const part = String(load)
    void reloadIfUseful(failed.has(part) ? part : '')
    failed.add(part)
    throw error
  }
}
