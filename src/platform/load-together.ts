/** What has been asked for, by file, until it fails. */
const arrivals = new Map<string, Promise<void>>()

const isStyle = (file: string) => file.endsWith('.css')

function elementFor(file: string) {
  const address = import.meta.env.BASE_URL + file
  if (isStyle(file))
    return Object.assign(document.createElement('link'), {
      rel: 'stylesheet',
      crossOrigin: '',
      href: address,
    })
  return Object.assign(document.createElement('script'), { type: 'module', src: address })
}

const isThere = (file: string) =>
  document.querySelector(`link[rel="stylesheet"][href="${import.meta.env.BASE_URL}${file}"]`)

function ask(file: string) {
  const element = elementFor(file)
  document.head.append(element)
  return new Promise<void>((done, fail) => {
    element.onload = () => done()
    element.onerror = () => {
      // The next asking goes to the server again.
      arrivals.delete(file)
      element.remove()
      fail(new Error(`${file} did not come`))
    }
  })
}

/**
 * The build puts this around each `import()` and names all files that the import needs: they come at once instead of
 * one after the other. A module waits for its styles.
 */
export async function __vitePreload<Module>(load: () => Promise<Module>, files: string[] = []) {
  for (const file of files)
    if (!arrivals.has(file)) arrivals.set(file, isThere(file) ? Promise.resolve() : ask(file))
  // A script that doesn't come fails the import itself.
  const scripts = files.filter((file) => !isStyle(file))
  for (const script of scripts) arrivals.get(script)!.catch(() => {})
  await Promise.all(files.filter(isStyle).map((style) => arrivals.get(style)))
  return load()
}
