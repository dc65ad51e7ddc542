// What the language has learned from 2021 to 2023. Only browsers from before load it, ahead of the app, see
// build/older-browsers.ts. Newer functions than these are unknown to the type check, see `lib` in tsconfig.json.

function at(index) {
  const place = Math.trunc(index) || 0
  return this[place < 0 ? this.length + place : place]
}

function changed(list, change) {
  const copy = [...list]
  change(copy)
  return copy
}

const ofLists = {
  at,
  findLast(isWanted) {
    return this[this.findLastIndex(isWanted)]
  },
  findLastIndex(isWanted) {
    let index = this.length
    while (index--) if (isWanted(this[index], index, this)) break
    return index
  },
  toReversed() {
    return changed(this, (copy) => copy.reverse())
  },
  toSorted(compare) {
    return changed(this, (copy) => copy.sort(compare))
  },
  toSpliced(...places) {
    return changed(this, (copy) => copy.splice(...places))
  },
  with(index, value) {
    return changed(this, (copy) => copy.splice(index, 1, value))
  },
}

const hasOwn = (record, key) => Object.prototype.hasOwnProperty.call(record, key)

for (const [type, functions] of [
  [Array.prototype, ofLists],
  [String.prototype, { at }],
  [Object, { hasOwn }],
])
  for (const [name, value] of Object.entries(functions))
    if (!type[name]) Object.defineProperty(type, name, { value, writable: true, configurable: true })
