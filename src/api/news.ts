import { get, type Fields } from './call'

interface ArticleRow {
  id: string
  title: string
  author: string
  publishTime: string
  /** Path below the pictures of the news. */
  imgUrl: string
}

interface Article {
  article: Pick<ArticleRow, 'title' | 'author' | 'publishTime'>
  /** Markup. */
  content: string
}

export const news = {
  articleList: get<{ limit: number; page: number }, { records: ArticleRow[]; size: number }>('article/list'),
  getArticle: get<{ id: string }, Article>('article/getOne'),
  searchNews: get<Fields>('offcialsite/news'),
}
