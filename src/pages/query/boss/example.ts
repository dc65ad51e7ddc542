/** What can be typed in the search for persons. */
export const searchHint = '请输入老板信息，如“陆望津 珩渡”'
