/** Works without a secure connection too, such as a phone that opens a computer's address. */
function copySelected(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  if (!isCopied) throw new Error('The clipboard is not available')
}

export const clipboardAccess = {
  /** Fails when the browser keeps the clipboard to itself. */
  async copy(text: string) {
    if (navigator.clipboard) await navigator.clipboard.writeText(text)
    else copySelected(text)
  },
}
