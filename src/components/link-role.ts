function pressByKey(event: KeyboardEvent) {
  const element = event.currentTarget as HTMLElement
  const keys = element.getAttribute('role') === 'button' ? ['Enter', ' '] : ['Enter']
  if (event.target !== element || !keys.includes(event.key)) return
  // The page would scroll at the Space key.
  event.preventDefault()
  element.click()
}

/** Makes a link of something that holds running text or other links, which a button can't. */
export const linkRole = { role: 'link', tabindex: 0, onKeydown: pressByKey }
