import { dimensionGroups } from '@/common/dimensions'

/** The dimension that a tag of the company's header leads to. Other tags carry no sign of a link. */
export const codeMap: Record<string, string> = Object.fromEntries(
  Object.values(dimensionGroups)
    .flat()
    .filter(({ icon }) => icon)
    .flatMap(({ code, name, tag = name }) => [
      [name, code],
      [tag, code],
    ]),
)
