import { writeTagTypes } from './component-tags'

writeTagTypes('src/components', 'src/components.d.ts')
