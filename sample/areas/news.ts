import { calls } from '../../src/api'
import { articles } from '../articles'
import { handlers, refuse } from '../handlers'
import { pageOf } from '../paging'

export const news = handlers(calls.news, {
  articleList({ page, limit }) {
    const records = pageOf(articles, page, limit).map(({ id, title, author, publishTime, imgUrl }) => ({
      id,
      title,
      author,
      publishTime,
      imgUrl,
    }))
    return { records, size: records.length }
  },
  getArticle({ id }, { headers }) {
    const found = articles.find((one) => one.id === id)
    if (!found) return refuse('文章不存在')
    const { title, author, publishTime, imgUrl, paragraphs } = found
    const picture = `http://${headers.get('host')}/api/news/picture/${imgUrl}`
    return {
      article: { title, author, publishTime },
      content: `<IMG src="${picture}">${paragraphs.map((text) => `<p>${text}</p>`).join('')}`,
    }
  },
})
