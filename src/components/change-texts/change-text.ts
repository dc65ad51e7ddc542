/** Mends what the registry's texts bring along: tails of table styles and doubled brackets. */
export const changeText = (text: string) =>
  String(text ?? '')
    .replace(/<?tdstyle.*$/gm, '')
    .replace(/<+/g, '<')
    .replaceAll("class='fc-text'", 'color="red"')
