/** True while the sample backend plays the other side of what only a phone can do. */
export const isSample = import.meta.env.VITE_SAMPLE === '1'
