import { ref, watch, type Ref } from 'vue'

/**
 * A component's own copy of a value that its page sets: it follows the page, and tells the page only of changes
 * that the page didn't make itself. Lists count as changed when their items do.
 */
export function useValueChange<Value>(value: () => Value, change: (value: Value) => void) {
  const copy = ref(value()) as Ref<Value>
  const isSame = (other: Value) =>
    Array.isArray(other) && Array.isArray(copy.value)
      ? other.join() === copy.value.join()
      : other === copy.value
  watch(value, (next) => !isSame(next) && (copy.value = next))
  watch(copy, (next) => !isSame(value()) && change(next))
  return copy
}
