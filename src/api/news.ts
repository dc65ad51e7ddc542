import { get, type Fields } from './call'

export const news = {
  articleList: get<Fields>('article/list'),
  getArticle: get<Fields>('article/getOne'),
  searchNews: get<Fields>('offcialsite/news'),
}
