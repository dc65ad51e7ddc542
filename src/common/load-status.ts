/** How far a list that loads page by page has come. "failed" keeps the rows and lets the user try again. */
export type LoadStatus = 'more' | 'loading' | 'noMore' | 'failed' | 'hidden' | 'none'

/** The same with what a list shows in place of rows: "ftp" waits for the first page, "ftpFailed" did so in vain. */
export type ListStatus = LoadStatus | 'ftp' | 'ftpFailed' | 'invalid' | 'empty' | 'onlyScroll' | 'custom'

/** How far a pager has come with its list. */
export type PagerStatus = Exclude<ListStatus, 'hidden' | 'none' | 'invalid' | 'onlyScroll' | 'custom'>

export interface LoadText {
  contentdown: string
  contentrefresh: string
  contentnomore: string
}
