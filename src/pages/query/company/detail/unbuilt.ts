/** Says that an entry isn't open yet. */
export const unbuiltPage = '/pages/start/unbuilt'
