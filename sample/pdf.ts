const page = { width: 595, height: 842, margin: 72 }
const size = 12
const leading = 24
const lettersPerLine = Math.floor((page.width - 2 * page.margin) / size)
const linesPerPage = Math.floor((page.height - 2 * page.margin) / leading)

/** Cuts a text into lines; Latin letters and digits are half as wide as Chinese ones. */
function wrap(text: string) {
  const lines = ['']
  let width = 0
  for (const letter of text) {
    width += letter < '\u0080' ? 0.5 : 1
    // No line begins with a closing mark.
    if (width > lettersPerLine && !'，。；：、！？）】》”'.includes(letter)) {
      lines.push('')
      width = 1
    }
    lines[lines.length - 1] += letter
  }
  return lines
}

const hex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')

function content(lines: string[]) {
  const text = lines.map((line) => `<${hex(line)}> Tj T*`).join('\n')
  return `BT /F1 ${size} Tf ${leading} TL ${page.margin} ${page.height - page.margin} Td\n${text}\nET`
}

/**
 * A PDF document of plain paragraphs. Like many official documents it names its Chinese font without bringing it,
 * so that a reader needs the character maps to show the text.
 */
export function pdfDocument(paragraphs: string[]) {
  const lines = paragraphs.flatMap((paragraph) => [...wrap(paragraph), ''])
  const pages = Array.from({ length: Math.ceil(lines.length / linesPerPage) }, (_, index) =>
    lines.slice(index * linesPerPage, (index + 1) * linesPerPage),
  )
  const firstPage = 5
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, index) => `${firstPage + 2 * index} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [4 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /DW 1000 /W [1 95 500]' +
      ' /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >>' +
      ' /FontDescriptor << /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880]' +
      ' /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >> >>',
    ...pages.flatMap((pageLines, index) => {
      const stream = content(pageLines)
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${page.width} ${page.height}]` +
          ` /Resources << /Font << /F1 3 0 R >> >> /Contents ${firstPage + 2 * index + 1} 0 R >>`,
        `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`,
      ]
    }),
  ]

  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const table = file.length
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`
  return new TextEncoder().encode(file)
}
