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
    const article = articles.find((one) => one.id === id)
    if (!article) return refuse('文章不存在')
    const picture = `http://${headers.get('host')}/api/news/picture/${article.imgUrl}`
    return {
      article,
      content: `<IMG src="${picture}">${article.paragraphs.map((text) => `<p>${text}</p>`).join('')}`,
    }
  },
})
