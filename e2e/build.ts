import { build } from '../scripts/project.js'

export default async function prepare() {
  const { isGood, output } = await build()
  if (!isGood) throw new Error(output)
}
