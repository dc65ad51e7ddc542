/** Stands for a trademark whose picture is missing. */
export const noPicture = '/static/detail/defalut.png'
