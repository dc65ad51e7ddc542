import { plusStatistic } from '@/common/statistics'
import { navigatePersonMain } from '@/hooks/person'
import type { Target } from './fields'

type Emit = (event: 'createQuery' | 'toCaseDetail' | 'toDetail', payload: object) => void

function openPerson({ id, name, source }: Extract<Target, { to: 'person' }>) {
  if (source) plusStatistic('personhomepage', { sourcefunction: source })
  void navigatePersonMain({ frId: id, frName: name })
}

/** Tells the host of a component what was tapped; persons and actions need no host. */
export const followWith = (emit: Emit) => (target: Target) => {
  if (target.to === 'company')
    emit('createQuery', { name: target.name, type: 'company', businessId: target.id })
  else if (target.to === 'case') emit('toCaseDetail', { caseUniqueId: target.id })
  else if (target.to === 'record') emit('toDetail', { dataType: target.dataType, itemData: target.itemData })
  else if (target.to === 'person') openPerson(target)
  else target.run()
}
