import { reactive } from 'vue'

interface ToastOptions {
  title: string
  icon?: 'none' | 'success' | 'error'
  /** How long it stays, in ms. */
  duration?: number
  /** Nothing can be tapped as long as it stays. */
  mask?: boolean
}

interface ModalOptions {
  title?: string
  content?: string
  showCancel?: boolean
  confirmText?: string
  cancelText?: string
}

interface OpenModal extends ModalOptions {
  answer: (result: { confirm: boolean }) => void
  /** It still stands here while it fades. */
  isAnswered?: boolean
}

interface OpenSheet {
  items: string[]
  answer: (index: number) => void
}

/** What the phone shows above every page; the prompt layer draws it. */
export const prompts = reactive({
  toast: undefined as ToastOptions | undefined,
  loading: undefined as { title: string; mask: boolean } | undefined,
  modals: [] as OpenModal[],
  sheet: undefined as OpenSheet | undefined,
})

let toastTimer = 0

/** An indicator hides the toast: the time of one that comes meanwhile begins when the indicator has gone. */
function timeToast() {
  if (prompts.loading || toastTimer) return
  toastTimer = window.setTimeout(() => (prompts.toast = undefined), prompts.toast?.duration ?? 2000)
}

export const promptUi = {
  toast(options: ToastOptions | string) {
    prompts.toast = typeof options === 'string' ? { title: options } : options
    clearTimeout(toastTimer)
    toastTimer = 0
    timeToast()
  },

  /** Asks and answers which button was tapped. Dialogs wait for each other. */
  modal: (options: ModalOptions) =>
    new Promise<{ confirm: boolean }>((answer) => {
      prompts.modals.push({ title: '提示', ...options, answer })
    }),

  showLoading(title = '', mask = true) {
    prompts.loading = { title, mask }
  },
  hideLoading() {
    prompts.loading = undefined
    timeToast()
  },

  /** Answers the index of the chosen item, -1 when the sheet was closed without one. */
  actionSheet: (items: string[]) =>
    new Promise<number>((answer) => {
      prompts.sheet?.answer(-1)
      prompts.sheet = { items, answer }
    }),
}
