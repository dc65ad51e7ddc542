import { appWindow } from './app-window'

/** Less than this is a browser's bar that comes or goes. */
const smallestKeyboard = 120

export const softKeyboard = {
  hide() {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
  },
  /**
   * Tells the keyboard's height whenever it opens (0 once closed), and at once if it is open, until the returned
   * action is called.
   */
  onHeight(listener: (height: number) => void) {
    // A hosted page keeps its height when the keyboard opens.
    const screen = appWindow()
    const view = screen.visualViewport
    let last = 0
    const update = () => {
      const covered = view ? screen.innerHeight - view.height * view.scale : 0
      const height = covered < smallestKeyboard ? 0 : Math.round(covered)
      if (height !== last) listener((last = height))
    }
    update()
    view?.addEventListener('resize', update)
    return () => view?.removeEventListener('resize', update)
  },
}
