import { bus } from '@/common/bus'

export { uuid } from '@/common/timing'

const visibleChange = 'dropdown_visibleChange'

/** Carries the id of each panel that opens, so that the others close: one is open in the whole app. */
export const dropdownBus = {
  on: (listener: (uuid: string) => void) => bus.on(visibleChange, listener),
  emit: (uuid: string) => bus.emit(visibleChange, uuid),
}
