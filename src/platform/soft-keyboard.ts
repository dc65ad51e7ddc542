/** Less than this is a browser's bar that comes or goes. */
const smallestKeyboard = 120

export const softKeyboard = {
  hide() {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
  },
  /** Tells the keyboard's height whenever it opens (0 once closed), until the returned action is called. */
  onHeight(listener: (height: number) => void) {
    const view = window.visualViewport
    let last = 0
    const update = () => {
      const covered = window.innerHeight - (view ? view.height * view.scale : window.innerHeight)
      const height = covered < smallestKeyboard ? 0 : Math.round(covered)
      if (height !== last) listener((last = height))
    }
    view?.addEventListener('resize', update)
    return () => view?.removeEventListener('resize', update)
  },
}
