function pressOnEnter(event: KeyboardEvent) {
  const element = event.currentTarget as HTMLElement
  if (event.key === 'Enter' && event.target === element) element.click()
}

/** Makes a link of something that holds running text or other links, which a button can't. */
export const linkRole = { role: 'link', tabindex: 0, onKeydown: pressOnEnter }
