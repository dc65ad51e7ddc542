import { Hono } from 'hono'
import { html } from 'hono/html'
import { samplePage } from './sample-page'

const answers = ['会推荐', '不确定', '不会推荐']

/** Stands for the form of a survey service. */
export const questionnaire = new Hono().get('/api/guest/questionnaire', ({ req, html: show }) =>
  show(
    req.query('answer')
      ? samplePage('谢谢您的回答', html`<p>您的意见会帮助我们改进澜汐。</p>`)
      : samplePage(
          '您会向同事推荐澜汐吗？',
          html`<form>
            ${answers.map((answer) => html`<button name="answer" value="${answer}">${answer}</button>`)}
          </form>`,
        ),
  ),
)
