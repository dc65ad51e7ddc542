/** What the app remembers for as long as it runs. A reload keeps it. */
export const runMemory = {
  get: (key: string) => sessionStorage.getItem(key) ?? '',
  set: (key: string, value: string) => sessionStorage.setItem(key, value),
}
