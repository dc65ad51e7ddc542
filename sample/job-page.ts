import { Hono } from 'hono'
import { html } from 'hono/html'
import { recordsOf } from './dimensions'
import { samplePage } from './sample-page'
import { findCompany } from './world/links'

/** Stands for the site on which a company offers a job. */
export const jobPage = new Hono().get('/api/sample/job', ({ req, html: show, notFound }) => {
  const company = findCompany(req.query('company') ?? '')
  const job = company && recordsOf(company, 'job').record(req.query('id') ?? '')
  if (!job) return notFound()
  return show(
    samplePage(
      String(job.position),
      html`<p>${job.salary}</p>
        <p>${company.name}</p>
        <p>${job.pdate}发布</p>`,
    ),
  )
})
