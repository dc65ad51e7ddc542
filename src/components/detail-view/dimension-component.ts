import { ref, shallowRef, type Component } from 'vue'
import { logFailure } from '@/common/log'
import { loadDimension } from './tables'

/** The component of a dimension, which a host loads when it needs it. */
export function useDimensionComponent(name?: string) {
  const component = shallowRef<Component>()
  const problem = ref<'unknown' | 'notLoaded'>()

  async function load() {
    problem.value = undefined
    try {
      component.value = await loadDimension(name)
      if (!component.value) problem.value = 'unknown'
    } catch (error) {
      logFailure('维度组件', name, error)
      problem.value = 'notLoaded'
    }
  }
  void load()

  return { component, problem, load }
}
