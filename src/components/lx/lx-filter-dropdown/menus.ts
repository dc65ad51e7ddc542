export interface FilterItem {
  /** Shown in sort, type and amount menus. */
  title?: string
  /** Shown in trees and groups. */
  name?: string
  /** Reported when the item is chosen. */
  value?: string
  /** "Amount" gives two fields for the bounds. */
  type?: string
  /** The backend's field; it goes back with the bounds. */
  key?: string
  minValue?: string
  maxValue?: string
  submenu?: FilterItem[]
}

export interface FilterMenu {
  name?: string
  /** The first four report a value, the others the positions of what was chosen. */
  type: keyof FilterResult | 'hierarchy' | 'hierarchy-column' | 'filter' | 'radio'
  submenu: FilterItem[]
  /** 1: taps on the chips of a type menu do nothing. */
  isMutiple?: number
}

/** Every value applied so far. Amounts and times are JSON texts that the backend reads as they are. */
export interface FilterResult {
  sort?: string
  type?: string
  amt?: string
  time?: string
}

const valueMenus = ['sort', 'type', 'amt', 'time']

export const reportsValue = (type: FilterMenu['type']): type is keyof FilterResult =>
  valueMenus.includes(type)

/** What every menu gets; `Applied` is what was last applied in it. */
export interface MenuProps<Applied> {
  menu: FilterMenu
  isOpen: boolean
  applied?: Applied
  color: string
}

export const indentedJson = (value: unknown) => JSON.stringify(value, null, 2)
