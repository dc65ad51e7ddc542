/*
 * Builds a complete HTML document from a title, a piece of markup and an optional script. The html
 * tag escapes the title, which is a plain string, but leaves content as it is, since that is
 * already markup. The script passes through raw because escaping would break its quotes and
 * comparisons, so it must be code that the caller wrote itself. Without a script no script element
 * is added.
 */
import { html, raw } from 'hono/html'

/**
 * Taken from html itself, so content accepts whatever that tag returns, including a promise when a
 * nested value is asynchronous.
 */
type Markup = ReturnType<typeof html>

/** A plain page that stands for somebody else's web site. */
export const samplePage = (title: string, content: Markup, script = '') =>
  html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          body {
            display: grid;
            justify-items: center;
            gap: 16px;
            margin: 0;
            padding: 40px 16px;
            background: #f5f7fd;
            color: #1b2333;
            font:
              14px/22px 'PingFang SC',
              'Noto Sans SC',
              'Noto Sans CJK SC',
              sans-serif;
          }
          h1 {
            margin: 0;
            font-size: 18px;
          }
          p {
            margin: 0;
            color: #4a5468;
          }
          form {
            display: grid;
            gap: 12px;
            width: min(100%, 320px);
          }
          button {
            height: 44px;
            border: 0;
            border-radius: 8px;
            background: #fff;
            color: inherit;
            font: inherit;
          }
          button:first-child {
            background: #1c58e5;
            color: #fff;
          }
          svg {
            width: 220px;
            height: 220px;
            border-radius: 8px;
          }
        </style>
      </head>
      <body>
        <h1>${title}</h1>
        ${content} ${script && raw(`<script>${script}</script>`)}
      </body>
    </html>`
