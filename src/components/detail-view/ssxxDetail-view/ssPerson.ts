import { isEnt } from '@/hooks/entity'
import { hasPage } from '@/hooks/util'
import { defineDimensionList } from '../dimension-list'
import type { Row, Target } from '../fields'

function executive({ executiveName: name, executiveId: id }: Row): Target | undefined {
  if (hasPage(id)) return { to: 'person', name, id, source: '上市信息-十大股东信息' }
  return isEnt(name) ? { to: 'company', name } : undefined
}

export default defineDimensionList({
  title: '企业高管',
  apiName: 'detail',
  extractType: 'ssxxPerson',
  hasAdvert: true,
  card: {
    layout: 'cells',
    head: { name: 'executiveName', picture: 'executivePic', target: executive },
    lines: [{ label: '职位', value: 'executiveIdentity' }],
  },
})
