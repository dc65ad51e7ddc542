import { afterAll, vi } from 'vitest'

/** A test that outlives its backend finds none, and no real network either. */
globalThis.fetch = () => Promise.reject(new TypeError('There is no backend'))

// What a page still loads as its tests end would come too late for the window that they ran in.
afterAll(() => vi.dynamicImportSettled())
