import { sections, type ConditionSection } from '../conditions'

/** A place of the form that the catalogue leads to. */
export interface Anchor {
  id: string
  label: string
  children?: Anchor[]
}

/** A section called like its only condition is one place. */
const isSinglePlace = ({ name, conditions }: ConditionSection) => conditions[0]?.name === name

export const savedAnchor: Anchor = { id: 'anchor1', label: '已存模版' }

export const anchors: Anchor[] = [
  savedAnchor,
  ...sections.map((section, index) => {
    const id = `anchor${index + 2}`
    const children = section.conditions.map(({ name }, place) => ({ id: `${id}-${place + 1}`, label: name }))
    return { id, label: section.name, ...(!isSinglePlace(section) && { children }) }
  }),
]

/** The places from the top of the form to its end. */
export const places = anchors.flatMap((anchor) => anchor.children ?? anchor)
export const anchorOf = (name: string) => places.find(({ label }) => label === name)!.id
