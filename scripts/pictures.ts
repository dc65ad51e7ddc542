/*
 * Turns a table of paths and drawings into SVG and PNG files, and writes a web app manifest and a
 * version taken from the pictures' bytes. A Drawing is a piece of SVG markup with its size; small
 * helpers build them from icons, art files and each other. Uses and colours in the markup stay
 * unresolved until toSvg passes it to assemble, and toPng renders what toSvg gives. All of it runs
 * from top to bottom on start, so the colour tokens are read before anything asks for one, and the
 * table is complete before the loop at the end writes it.
 */
import { icons } from '@iconify-json/ri'
import { Resvg } from '@resvg/resvg-js'
import { createHash } from 'node:crypto'
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'

/**
 * Draws the pictures that the app names by path into public/static (`npm run pictures`). Icons come from the
 * Remix set, drawings from scripts/art. In both, `<use href="…">` puts in another one, `var(--blue)` is a colour
 * of the app and `var(--blue 14%)` that colour thinned with white.
 */

interface Drawing {
  /**
   * Width and height are units of the drawing's own coordinates; they make the viewBox and the
   * ratio of the sides, not the size on the screen.
   */
  width: number
  height: number
  body: string
  /** Width on the screen, where it isn't that of the drawing. */
  shown?: number
  /** Exact width in pixels, where a phone's system asks for one. */
  pixels?: number
}

/**
 * Paths are taken from the folder of this script, not from the one where the command is run.
 */
const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))
const read = (path: string) => readFileSync(at(path), 'utf8')

/**
 * Takes just the tokens with one space and a # with six signs, like --name: #24507a;. A short
 * colour, a reference to another token or a value with transparency doesn't match, and asking for
 * it fails in colour. A name that occurs twice keeps its last value.
 */
const tokens = new Map(
  Array.from(read('../src/styles/tokens.css').matchAll(/--([\w-]+): (#\w{6});/g), ([, name, value]) => [
    name,
    value,
  ]),
)

/**
 * The share is how much of the colour stays, in percent; the rest is white. A channel of 55 at 14
 * becomes 255 - 200 × 14 / 100 = 227. The result is opaque, so a thinned colour covers what lies
 * under it, unlike one with an opacity.
 */
function colour(name: string, share = 100) {
  const value = tokens.get(name)
  if (!value) throw new Error(`No colour is called ${name}`)
  // Red, green and blue start at 1, 3 and 5, after the #: #24507a gives 36, 80 and 122.
  const channels = [1, 3, 5].map((start) => parseInt(value.slice(start, start + 2), 16))
  const thinned = channels.map((channel) => Math.round(255 - ((255 - channel) * share) / 100))
  // A channel below 16 has one hex digit; without the padded zero the colour would be too short
  // and its channels would shift.
  return `#${thinned.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`
}

function remix(name: string): Drawing {
  const icon = icons.icons[name]
  if (!icon) throw new Error(`Remix Icon has no ${name}`)
  // The paths lose their own fill so that they inherit the one on the svg put round them; left in
  // place, currentColor would win over the tone that icon or tile asks for.
  return { width: 24, height: 24, body: icon.body.replaceAll(' fill="currentColor"', '') }
}

function art(name: string): Drawing {
  // Takes the size from the viewBox, which has to start at 0 0, and the body from between the
  // tags. Other attributes of the svg element are dropped, so a fill or stroke set there has no
  // effect here. The body ends at the first closing svg tag, which rules out nested ones.
  const [, width, height, body] =
    /viewBox="0 0 ([\d.]+) ([\d.]+)"[^>]*>\s*([^]*?)\s*<\/svg>/.exec(read(`art/${name}.svg`)) ?? []
  // Without a match the names above are undefined, so this also catches a file whose viewBox is
  // written in another way.
  if (!body) throw new Error(`The drawing ${name} is empty`)
  return { width: Number(width), height: Number(height), body }
}

/**
 * Resolves the uses first and the colours after them, as a colour may stand in the attributes of a
 * use. A used drawing goes through this function too, so drawings can nest, but one that uses
 * itself, even by way of another, would never end.
 */
function assemble(markup: string): string {
  // A use is matched as text: href has to come first, a width later on, and a slash at the end.
  // One without a width stays as it is. A stroke-width isn't taken for the width, since a space
  // must stand before the word.
  return markup
    .replace(
      /<use href="(ri:)?([^"]+)"([^>]*) width="([^"]+)"([^>]*)\/>/g,
      (_, isIcon, name, before, shown, after) => {
        const { width, height, body } = isIcon ? remix(name) : art(name)
        // A use gives its width alone; the height follows from the drawing, so that 24 by 12 shown
        // 48 wide becomes 24 high.
        const size = `width="${shown}" height="${(shown * height) / width}" viewBox="0 0 ${width} ${height}"`
        // The nested svg carries on the attributes that stood around the width: x and y place it,
        // while fill and stroke pass down to shapes in the body that set none of their own.
        return `<svg${before} ${size}${after}>${assemble(body)}</svg>`
      },
    )
    .replace(/var\(--([\w-]+)(?: (\d+)%)?\)/g, (_, name, share) => colour(name, share))
}

/**
 * Makes the whole file. Unlike the nested ones, the outer element needs the xmlns to be read as a
 * picture of its own. The shown width scales it without touching the coordinates: 375 by 143 shown
 * 315 wide gets a height of 120.12.
 */
function toSvg({ width, height, body, shown = width }: Drawing) {
  const size = `width="${shown}" height="${(shown * height) / width}" viewBox="0 0 ${width} ${height}"`
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${assemble(body)}</svg>\n`
}

/** Small pictures for the sharpest screens, large ones for the usual ones. */
function toPng({ pixels, ...drawing }: Drawing) {
  const shown = drawing.shown ?? drawing.width
  // An exact width wins. Otherwise an icon of 24 becomes 72 pixels wide, while a sea of 375, being
  // wider than 160, becomes 750.
  const value = pixels ?? Math.round(shown * (shown > 160 ? 2 : 3))
  // Fitting to the width lets the height follow from the ratio, and the vector is drawn straight
  // at that size rather than enlarged afterwards.
  return new Resvg(toSvg(drawing), { fitTo: { mode: 'width', value } }).render().asPng()
}

const draw = (width: number, height: number, body: string, size: Partial<Drawing> = {}): Drawing => ({
  width,
  height,
  body,
  ...size,
})

/**
 * The coordinates stay 24 by 24 whatever the size shown: 14 gives a PNG 42 pixels wide, 64 one of
 * 192. The tone is a token's name without the dashes.
 */
const icon = (name: string, tone: string, shown = 24) =>
  draw(24, 24, `<use href="ri:${name}" width="24" fill="var(--${tone})"/>`, { shown })

/** An icon on a tinted ground. */
const tile = (name: string, size: Partial<Drawing> = {}) =>
  draw(
    38,
    38,
    `<rect width="38" height="38" rx="8" fill="var(--blue-tint)"/>
    <use href="ri:${name}" x="9" y="9" width="20" fill="var(--blue)"/>`,
    size,
  )

/**
 * No ground is painted here; its colour goes into the strokes and should match the surface under
 * the mark, as it does in appIcon.
 */
const mark = (tone: string, ground: string) =>
  draw(24, 24, `<use href="mark" width="24" fill="var(--${tone})" stroke="var(--${ground})"/>`)

/**
 * A radius of 0 paints the square up to its corners, for systems that cut out the shape
 * themselves, as they do with a maskable icon; 11 rounds it in the picture. The mark is centred: 9
 * + 30 + 9 = 48.
 */
const appIcon = (radius: number, size: Partial<Drawing>) =>
  draw(
    48,
    48,
    `<rect width="48" height="48" rx="${radius}" fill="var(--blue)"/>
    <use href="mark" x="9" y="9" width="30" fill="var(--card)" stroke="var(--blue)"/>`,
    size,
  )

/** The drawings of missing content belong to the component that shows them. */
const blankView = '../../src/components/blank-view'
/**
 * Also the base of scene, which places its icon by this drawing's coordinates: if the sun moves
 * here, the numbers there have to move with it.
 */
const empty = art(`${blankView}/empty`)

/** The drawing of missing content with an icon in its sun. */
const scene = (name: string, height = empty.height) =>
  draw(
    empty.width,
    height,
    `<g transform="translate(0 ${(height - empty.height) / 2})">${empty.body}
      <circle cx="60" cy="37" r="20" fill="var(--blue 12%)"/>
      <use href="ri:${name}" x="47" y="24" width="26" fill="var(--control)"/></g>`,
  )

/**
 * Ends near the right edge, at 236 + 129.6 = 365.6 of 375. The caller picks y to suit its sea: in
 * one 160 high, (160 - 129.6) / 2 = 15.2, so 15 centres it. The opacity lies on the group, so that
 * overlapping parts of the sign fade as one.
 */
const faintSign = (name: string, y: number) =>
  `<g fill="var(--card)" stroke="var(--blue)" stroke-width="0" opacity=".1">
    <use href="${name}" x="236" y="${y}" width="129.6"/></g>`

/** The blue sea. */
const sea = (height: number, front: string) =>
  draw(
    375,
    height,
    `<linearGradient id="sea" x2="0" y2="2.3">
      <stop stop-color="var(--blue)"/><stop offset="1" stop-color="var(--blue-pressed)"/>
    </linearGradient>
    <rect width="375" height="${height}" fill="url(#sea)"/>
    <g stroke="var(--card)"><use href="waves" y="${height - 237}" width="375"/></g>${front}`,
  )

/** Two rows that fade out: what a guest would see after logging in. */
function fadingRows(sign: string, indent: number) {
  // The bars start at the indent: 52 leaves a gap of 12 beside a sign 40 wide, and 0 is for rows
  // without one. The second short bar begins 88 further on, which is the 72 of the first and a gap
  // of 16.
  const row = `${sign}<rect x="${indent}" y="12" width="200" height="14" rx="3"/>
    <rect x="${indent}" y="36" width="72" height="10" rx="3"/>
    <rect x="${indent + 88}" y="36" width="96" height="10" rx="3"/>`
  // A row takes 66, hence the height of 132 and the shift of the second. The signs set no fill, so
  // they get the colour of the group.
  return draw(
    351,
    132,
    `<g fill="var(--bone)">${row}<g transform="translate(0 66)" opacity=".45">${row}</g></g>`,
  )
}

/**
 * The label inherits the blue and brings its own positions, so the width has to be worked out with
 * it: in 78, an icon from 6 to 20 and words from 23 to 71 leave 7 at the right.
 */
const button = (width: number, label: string) =>
  draw(
    width,
    22,
    `<rect width="${width}" height="22" rx="6" fill="var(--blue-tint)"/><g fill="var(--blue)">${label}</g>`,
  )

/**
 * The knob is given by its centre. The track runs from 70 to 98, so 90 puts the knob at the right
 * end and 78 at the left, both 2 away from the edge. The tone colours icon, words and track alike.
 */
const tidySwitch = (tone: string, knob: number) =>
  draw(
    98,
    22,
    `<g fill="var(--${tone})"><use href="ri:sparkling-2-fill" y="4" width="14"/>
      <use href="text/tidy" x="17" y="4.5" width="48"/><rect x="70" y="3" width="28" height="16" rx="8"/></g>
    <circle cx="${knob}" cy="11" r="6" fill="var(--card)"/>`,
  )

/** Logos of invented companies: ground, colour and lines. */
const companyLogos = [
  ['#eef3f8', '#24507a', 'M12 11v22M32 11v22M12 26c7-8 13 0 20-8'],
  ['#edf6f0', '#1f7a4d', 'M9 32l9-17 7 12 3-5 7 10'],
  ['#f7f0ea', '#a4532a', 'M33 22a11 11 0 1 1-4-8.5M22 22h12'],
  ['#eef0fa', '#3d459c', 'M13 33v-9M22 33V18M31 33V11'],
  ['#f2f1ec', '#6b5a2e', 'M22 10.5l10 5.75v11.5l-10 5.75-10-5.75v-11.5zM22 22v11'],
  ['#eef6ea', '#4c7a1f', 'M22 34V21M22 25c-7 0-11-4-11-11 7 0 11 4 11 11zM22 21c0-5 4-9 10-9 0 6-4 9-10 9'],
  [
    '#faeef1',
    '#a32c4d',
    'M26 22a7.5 7.5 0 1 1-15 0 7.5 7.5 0 0 1 15 0zM33 22a7.5 7.5 0 1 1-15 0 7.5 7.5 0 0 1 15 0z',
  ],
  ['#f3eef8', '#63378f', 'M13 13h18L13 31h18'],
  ['#e9f5f6', '#12707c', 'M10 17c4-5 8-5 12 0s8 5 12 0M10 28c4-5 8-5 12 0s8 5 12 0'],
  ['#f9f2e6', '#a3690f', 'M22 10l12 12-12 12-12-12zM22 21v2'],
  ['#eff1f3', '#38424f', 'M14 11v22M31 11L17 22l14 11'],
  ['#fbefec', '#b23a22', 'M10 31a12 12 0 0 1 24 0zM22 10v3M10.5 14.5l2 2M33.5 14.5l-2 2'],
].map(([ground, tone, lines]) =>
  draw(
    44,
    44,
    `<rect width="44" height="44" fill="${ground}"/><path d="${lines}" fill="none" stroke="${tone}" stroke-width="4.5"/>`,
  ),
)

/** The icons of the count grids by the names that the grids use, as one file: `grid.svg#icon_grid_jbxx`. */
const gridIcons = {
  'alarm-warning-line': 'icon_grid_yzwf icon_grid_lsyzwf',
  'anchor-line': 'icon_grid_hgsx',
  'apps-2-line': 'icon_grid_a-appxiaochengxu5fc7eb1',
  'archive-line': 'icon_grid_zbenanjian icon_grid_lszbaj',
  'article-line': 'icon_grid_cpws',
  'auction-line': 'icon_grid_zbxx',
  'bank-line': 'iconhangzhengchufayinbaojian',
  'bar-chart-box-line': 'icon_grid_gbjg',
  'bill-line': 'icon_grid_fapiao',
  'briefcase-4-line': 'icon_grid_zpxx',
  'calculator-line': 'icon_grid_qsxx',
  'calendar-check-line': 'icon_grid_qynb',
  'capsule-line': 'iconhangzhengchufashiyaojian',
  'code-box-line': 'icon_grid_rjzzq',
  'donut-chart-line': 'icon_grid_sdltgd',
  'edit-box-line': 'icon_grid_bgxx',
  'error-warning-line': 'icon_grid_jyyc icon_grid_lsjyyc',
  'exchange-funds-line': 'icon_grid_dwtz',
  'file-close-line': 'icon_grid_jyzx',
  'file-edit-line': 'icon_grid_lianxinxi',
  'file-list-3-line': 'icon_grid_jbxx',
  'folder-shield-2-line': 'icon_grid_sifaanjian',
  'forbid-2-line': 'icon_grid_xzgxf icon_grid_lsxzgxf',
  'git-branch-line': 'icon_grid_fzjg',
  'government-line': 'icon_grid_fayuangg',
  'group-line': 'icon_grid_qygg',
  'hammer-line': 'icon_grid_sifapm',
  'hand-coin-line': 'icon_grid_syr icon_grid_guquancz',
  'landscape-line': 'icon_grid_tddy',
  'leaf-line': 'iconhangzhengchufahuanbaoju',
  'lightbulb-line': 'icon_grid_zlxx',
  'line-chart-line': 'icon_grid_zqxx',
  'lock-2-line': 'icon_grid_guquandj',
  'map-2-line': 'icon_grid_tdzr',
  'medal-line': 'icon_grid_swxypj',
  'megaphone-line': 'icon_grid_kaitinggg',
  'money-cny-box-line': 'icon_grid_sswf',
  'money-cny-circle-line': 'icon_grid_qsgg',
  'newspaper-line': 'icon_grid_qyggao',
  'pass-valid-line': 'icon_grid_xzxk',
  'passport-line': 'icon_grid_hgdj',
  'pie-chart-2-line': 'icon_grid_sdgd',
  'pie-chart-line': 'icon_grid_gdxx icon_grid_lsgd',
  'police-badge-line': 'icon_grid_xzcf',
  'profile-line': 'icon_grid_gsxx',
  'quill-pen-line': 'icon_grid_zpzzq',
  'registered-line': 'icon_grid_sbxx',
  'road-map-line': 'icon_grid_tdzrjggs',
  'safe-2-line': 'icon_grid_dcdy',
  'scales-2-line': 'icon_grid_xunjiapg',
  'search-eye-line': 'icon_grid_ccjc',
  'shield-check-line': 'iconhangzhengchufaxinyongzhongguo',
  'shield-star-line': 'icon_grid_hgxypj',
  'ship-2-line': 'icon_grid_hgyc',
  'spam-2-line': 'icon_grid_sxbzxr icon_grid_lssxbzxr',
  'stock-line': 'icon_grid_pccz',
  'store-2-line': 'iconhangzhengchufagongshang',
  'team-line': 'icon_grid_gjzy',
  'treasure-map-line': 'icon_grid_tdzrcjgs',
  'user-forbid-line': 'icon_grid_fzch',
  'user-shared-line': 'icon_grid_sysyr',
  'user-star-line': 'icon_grid_sjkzr',
  'user-unfollow-line': 'icon_grid_bzxr icon_grid_lsbzxr',
}

/**
 * Symbols draw nothing until a page uses them by id. An icon with two names becomes two symbols,
 * as a symbol has one id. The fill here is currentColor, so that the page sets the colour; remix
 * has taken the fill off the paths, which lets them inherit it.
 */
const gridSheet = draw(
  24,
  24,
  Object.entries(gridIcons)
    .flatMap(([name, ids]) =>
      ids
        .split(' ')
        .map(
          (id) => `<symbol id="${id}" viewBox="0 0 24 24" fill="currentColor">${remix(name).body}</symbol>\n`,
        ),
    )
    .join(''),
)

/**
 * Keys are paths under public/static as the app names them, so one changed here has to change
 * there too. The ending chooses the format: .svg keeps the vector, anything else gets PNG bytes.
 */
const pictures: Record<string, Drawing> = {
  'logo.png': appIcon(11, { pixels: 240 }),
  'start.png': sea(
    812,
    `<use href="mark" x="147.5" y="262" width="80" fill="var(--card)" stroke="var(--blue)"/>
    <g fill="var(--card)"><use href="text/name" x="150" y="360" width="75"/>
      <use href="text/slogan" x="106" y="420" width="163" opacity=".8"/></g>`,
  ),

  'icons/logo.svg': mark('blue', 'card'),
  'icons/app-180.png': appIcon(0, { pixels: 180 }),
  'icons/app-192.png': appIcon(11, { pixels: 192 }),
  'icons/app-512.png': appIcon(11, { pixels: 512 }),
  'icons/app-maskable-512.png': appIcon(0, { pixels: 512 }),

  'tabbar/v3/tab_icon_home_def@2x.png': icon('home-5-line', 'text-3'),
  'tabbar/v3/tab_icon_home_sel@2x.png': icon('home-5-fill', 'blue'),
  'tabbar/v3/tab_icon_clb_def.png': icon('user-search-line', 'text-3'),
  'tabbar/v3/tab_icon_clb_sel.png': icon('user-search-fill', 'blue'),
  'tabbar/v3/tab_icon_zkh_def@2x.png': icon('focus-3-line', 'text-3'),
  'tabbar/v3/tab_icon_zkh_sel@2x.png': icon('focus-3-fill', 'blue'),
  'tabbar/v3/tab-icon-fkwt.png': icon('feedback-line', 'text-3'),
  'tabbar/v3/tab_icon_wd_def@2x.png': icon('user-3-line', 'text-3'),
  'tabbar/v3/tab_icon_wd_sel@2x.png': icon('user-3-fill', 'blue'),

  'home/tide.svg': art('tide'),
  'ui/index/poster.png': sea(237, faintSign('mark', 48)),
  'ui/index/banner.png': art('banner'),
  'ui/index/logo.png': mark('card', 'blue'),
  'ui/index/option-0.png': tile('user-search-line'),
  'ui/index/option-1.png': tile('shield-flash-line'),
  'ui/index/option-2.png': tile('scales-3-line'),
  'ui/index/option-3.png': tile('focus-3-line'),
  'ui/shortcut/scan-and.png': tile('qr-scan-2-line', { pixels: 192 }),
  'ui/shortcut/search-and.png': tile('search-line', { pixels: 192 }),

  'ui/empty.svg': empty,
  'ui/failure.svg': art(`${blankView}/failure`),
  'ui/grid.svg': gridSheet,
  'ui/icon-arrow.png': icon('arrow-right-s-line', 'text-3'),
  'ui/icon-back.png': icon('arrow-left-s-line', 'text-1'),
  'ui/icon-logo.png': mark('blue', 'card'),
  'ui/notice.png': { ...sea(143, faintSign('ri:notification-3-line', 7)), shown: 315 },
  'ui/warning.png': icon('question-line', 'text-3', 14),
  'ui/watermark.png': draw(
    180,
    140,
    `<g transform="rotate(-20 90 70)" fill="var(--text-3)" opacity=".08">
      <use href="text/name" x="60" y="54" width="60"/></g>`,
  ),

  'ui/icons/ai-magic.png': icon('sparkling-2-fill', 'blue'),
  'ui/icons/apple.png': icon('apple-fill', 'text-1'),
  'ui/icons/arrow.png': icon('arrow-up-s-line', 'text-3'),
  'ui/icons/arrow2.png': icon('arrow-down-s-fill', 'blue'),
  'ui/icons/arrow3.png': icon('arrow-right-s-line', 'blue'),
  'ui/icons/back.png': icon('arrow-left-s-line', 'text-1'),
  'ui/icons/checked.png': icon('check-line', 'blue'),
  'ui/icons/cheked.svg': icon('checkbox-circle-fill', 'blue'),
  'ui/icons/close.svg': icon('close-line', 'text-2'),
  'ui/icons/domain.svg': icon('global-line', 'text-3'),
  'ui/icons/dustbin.png': icon('delete-bin-line', 'text-3'),
  'ui/icons/empty-data.png': empty,
  'ui/icons/export-search.svg': icon('search-line', 'text-3'),
  'ui/icons/filter-arrow-checked.svg': icon('arrow-up-s-fill', 'blue'),
  'ui/icons/filter-arrow.svg': icon('arrow-down-s-fill', 'text-3'),
  'ui/icons/filter-arrow2.png': icon('arrow-up-s-line', 'text-2'),
  'ui/icons/fold.png': icon('arrow-up-s-line', 'blue'),
  'ui/icons/ftp-loading.png': scene('search-line'),
  'ui/icons/graph_hp.png': draw(
    24,
    24,
    `<g transform="rotate(90 12 12)"><use href="ri:smartphone-line" width="24" fill="var(--text-2)"/></g>`,
  ),
  'ui/icons/graph_refresh.png': icon('refresh-line', 'text-2'),
  'ui/icons/graph_sp.png': icon('smartphone-line', 'text-2'),
  'ui/icons/graph_sq.png': icon('indeterminate-circle-line', 'blue'),
  'ui/icons/graph_sq2.png': icon('contract-up-down-line', 'text-2'),
  'ui/icons/graph_zk.png': icon('add-circle-line', 'blue'),
  'ui/icons/graph_zk2.png': icon('expand-up-down-line', 'text-2'),
  'ui/icons/index-logo.png': mark('card', 'blue'),
  'ui/icons/input-clear.png': icon('close-circle-fill', 'text-3'),
  'ui/icons/input-idcard.png': icon('id-card-line', 'text-3'),
  'ui/icons/input-search.png': icon('search-line', 'blue'),
  'ui/icons/login-close.png': icon('close-line', 'text-1'),
  'ui/icons/logo-avatar.png': appIcon(11, { shown: 72 }),
  'ui/icons/logo-risk.png': icon('shield-user-line', 'text-inverse'),
  'ui/icons/mail.svg': icon('mail-line', 'text-3'),
  'ui/icons/me_collect.png': icon('star-line', 'blue'),
  'ui/icons/me_export.png': icon('file-download-line', 'blue'),
  'ui/icons/me_history.png': icon('history-line', 'blue'),
  'ui/icons/me_monitor.png': icon('notification-3-line', 'blue'),
  'ui/icons/password-none.svg': icon('eye-off-line', 'text-3'),
  'ui/icons/password-visible.svg': icon('eye-line', 'text-3'),
  'ui/icons/refresh.png': icon('refresh-line', 'text-3'),
  'ui/icons/remove.png': draw(
    24,
    24,
    `<circle cx="12" cy="12" r="9" fill="var(--card)"/>
    <use href="ri:close-circle-fill" width="24" fill="var(--text-2)"/>`,
  ),
  'ui/icons/risk_arrow.svg': icon('arrow-right-s-line', 'status-red'),
  'ui/icons/scan.png': icon('qr-scan-2-line', 'text-inverse'),
  'ui/icons/setting.png': icon('settings-3-line', 'text-inverse'),
  'ui/icons/success.png': icon('checkbox-circle-fill', 'green', 64),
  'ui/icons/tel.svg': icon('phone-line', 'text-3'),
  'ui/icons/unfold.png': icon('arrow-down-s-line', 'blue'),
  'ui/icons/weixin-white.png': icon('wechat-fill', 'text-inverse'),
  'ui/icons/weixin.png': icon('wechat-fill', 'wechat'),

  'ui/ai/ball.png': draw(
    60,
    60,
    `<filter id="float"><feDropShadow dx="0" dy="2" stdDeviation="2.5" flood-color="var(--text-1)" flood-opacity=".14"/></filter>
    <circle cx="30" cy="29" r="24" fill="var(--card)" filter="url(#float)"/>`,
  ),
  // A still picture: only waiting repeats. Browsers tell its kind by the content.
  'ui/ai/robot.gif': draw(32, 32, '<use href="ri:robot-2-line" x="4" y="4" width="24" fill="var(--blue)"/>', {
    shown: 42,
  }),
  'ui/ai/sending.png': icon('send-plane-fill', 'blue'),
  'ui/ai/stop.png': icon('stop-circle-fill', 'blue'),
  'ui/detail/ai-analyse-btn.png': button(
    78,
    '<use href="ri:sparkling-2-fill" x="6" y="4" width="14"/><use href="text/explain" x="23" y="4.5" width="48"/>',
  ),
  'ui/detail/ai-btn-active.png': tidySwitch('blue', 90),
  'ui/detail/ai-btn.png': tidySwitch('text-3', 78),
  'ui/detail/dwtzt.png': art('graph-invest'),
  'ui/detail/gdxxt.png': art('graph-holders'),
  'ui/detail/qrcode.png': icon('qr-code-line', 'text-2'),
  'ui/me/poster.png': sea(210, faintSign('mark', 40)),

  'company/checked.png': icon('check-line', 'blue'),
  'company/noauth-company.png': fadingRows('<rect y="12" width="40" height="40" rx="6"/>', 52),
  'company/noauth-cpws.png': fadingRows('', 0),
  'company/bg_gdlb.png': fadingRows('<circle cx="20" cy="32" r="20"/>', 52),

  'detail/add-monitor.png': icon('notification-3-line', 'blue'),
  'detail/monitor.png': icon('notification-3-fill', 'blue'),
  'detail/defalut.png': draw(
    90,
    90,
    `<rect width="90" height="90" fill="var(--fill)"/>
    <use href="ri:image-line" x="29" y="29" width="32" fill="var(--control)"/>`,
  ),
  'detail/grzx_icon_sq.png': icon('arrow-right-s-line', 'blue'),
  'detail/v3/collect-active.png': icon('star-fill', 'blue'),
  'detail/v3/collect.png': icon('star-line', 'text-3'),
  'detail/v3/img_empty.png': empty,
  'detail/v3/monitor-active.png': icon('notification-3-fill', 'blue'),
  'detail/v3/monitor.png': icon('notification-3-line', 'text-3'),
  'detail/v3/search.png': icon('search-line', 'text-1'),

  'icon/detail-tag-blue.png': icon('arrow-right-s-line', 'blue', 14),
  'icon/detail-tag-danger.png': icon('arrow-right-s-line', 'status-red', 14),
  'icon/detail-tag-dblue.png': icon('arrow-right-s-line', 'blue', 14),
  'icon/detail-tag-gray.png': icon('question-line', 'status-grey', 14),
  'icon/detail-tag-green.png': icon('question-line', 'status-green', 14),
  'icon/detail-tag-red.png': icon('question-line', 'status-red', 14),
  'icon/detail-tag-yellow.png': icon('question-line', 'status-yellow', 14),
  'icon/error.png': scene('shield-flash-line'),
  'icon/person/nall.png': icon('building-line', 'text-3'),
  'icon/person/related.png': icon('shake-hands-line', 'text-3'),
  'icon/person/right-arrow.png': icon('arrow-right-s-line', 'text-3'),

  'index/fixedAssets_search_bg.png': sea(160, faintSign('ri:building-2-line', 15)),
  'index/judicialObligations_search_bg.png': sea(160, faintSign('ri:scales-3-line', 15)),
  'index/mutiNodes_search_bg.png': sea(160, faintSign('ri:node-tree', 15)),
  'index/img_ss_w.png': scene('search-line'),
  'index/nodata.png': empty,
  'index/v2/sto.png': button(48, '<use href="text/feedback" x="12" y="4.5" width="24"/>'),
  'index/v3/ser-risk-bg.png': draw(
    171,
    62,
    `<rect width="171" height="62" rx="8" fill="var(--card)"/>
    <use href="ri:shield-flash-line" x="112" y="8" width="60" fill="var(--blue 10%)"/>`,
  ),

  'lanxi/checked.png': icon('checkbox-circle-fill', 'blue'),
  'lanxi/unchecked.png': icon('checkbox-blank-circle-line', 'control'),
  'lanxi/logo.png': appIcon(11, { shown: 72 }),
  'lanxi/univerify-close.png': icon('close-line', 'text-1', 16),

  'more/qiyedingzhi.png': art('custom'),
  'share/share-business.png': sea(
    433,
    `<use href="mark" x="24" y="32" width="30" fill="var(--card)" stroke="var(--blue)"/>
    <g fill="var(--card)"><use href="text/name" x="62" y="35" width="44"/>
      <use href="text/slogan" x="24" y="88" width="216"/></g>
    <use href="phone" x="67.5" y="150" width="240"/>`,
  ),

  'user/cancel_ym.png': scene('user-unfollow-line', 125),
  'user/favorite-arrow.png': icon('arrow-right-s-line', 'text-3'),
  'user/icon_new.svg': draw(
    28,
    14,
    `<rect width="28" height="14" rx="7" fill="var(--blue)"/>
    <use href="text/new" x="3" y="2.5" width="22" fill="var(--card)"/>`,
  ),
  'user/update_icon.png': icon('arrow-up-circle-line', 'text-2'),
  'user/wd_cache.png': icon('brush-2-line', 'text-2'),
  'user/wd_yjfk.png': icon('feedback-line', 'text-2'),
  'user/web-login.png': scene('computer-line', 107),

  ...Object.fromEntries(companyLogos.map((logo, index) => [`logo/ent-${index + 1}.svg`, logo])),
}

/** What a phone needs to know to install the app. */
const manifest = {
  name: '澜汐',
  short_name: '澜汐',
  description: '澜汐查询',
  lang: 'zh-CN',
  start_url: '/',
  display: 'standalone',
  // A shortcut reaches the running app and leaves its pages open.
  launch_handler: { client_mode: 'focus-existing' },
  orientation: 'portrait',
  theme_color: colour('blue'),
  background_color: colour('blue'),
  icons: [
    { src: '/static/icons/app-192.png', sizes: '192x192', type: 'image/png' },
    { src: '/static/icons/app-512.png', sizes: '512x512', type: 'image/png' },
    { src: '/static/icons/app-maskable-512.png', sizes: '512x512', type: 'image/png', purpose: 'maskable' },
  ],
  shortcuts: [
    ['扫一扫', 'scanQRcode', 'scan-and'],
    ['查企业', 'searchEnt', 'search-and'],
  ].map(([name, type, picture]) => ({
    name,
    url: `/?type=${type}`,
    icons: [{ src: `/static/ui/shortcut/${picture}.png`, sizes: '192x192', type: 'image/png' }],
  })),
}

/**
 * Creates the file with its folders, or overwrites it. Nothing is deleted, so the file of a key
 * taken out of the table stays until someone removes it.
 */
function write(path: string, content: string | Uint8Array) {
  const file = at(`../public/static/${path}`)
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, content)
}

const writeJson = (path: string, content: object) => write(path, `${JSON.stringify(content, null, 2)}\n`)

/**
 * The hash takes in the content of the pictures in the order of the table, but neither their paths
 * nor the manifest. A new value for a colour that they use therefore changes the version, while a
 * mere renaming doesn't.
 */
const version = createHash('sha256')
for (const [path, drawing] of Object.entries(pictures)) {
  const picture = path.endsWith('.svg') ? toSvg(drawing) : toPng(drawing)
  version.update(picture)
  write(path, picture)
}
// The icons in it are named by plain text, which has to match keys of pictures after /static/.
writeJson('manifest.webmanifest', manifest)
// The app adds it to the addresses of pictures, so that phones load changed ones anew.
writeJson('version.json', { value: version.digest('hex').slice(0, 8) })
