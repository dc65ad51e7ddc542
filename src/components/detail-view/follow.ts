import { navigatePersonMain } from '@/hooks/person'
import type { Target } from './fields'

type Emit = (event: 'createQuery' | 'toCaseDetail', payload: object) => void

/** Tells the host of a component what was tapped; persons and actions need no host. */
export const followWith = (emit: Emit) => (target: Target) => {
  if (target.to === 'company')
    emit('createQuery', { name: target.name, type: 'company', businessId: target.id })
  else if (target.to === 'case') emit('toCaseDetail', { caseUniqueId: target.id })
  else if (target.to === 'person') void navigatePersonMain({ frId: target.id, frName: target.name })
  else target.run()
}
