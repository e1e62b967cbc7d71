import { taskCounts } from '../core/olderMessages'

export const TASK_EVENTS = ['taskRefresh', 'biddingTask', 'demandTask', 'tableTask', 'supplyTask'] as const

/** The user's part in a task is to demand (d), to supply (s), or either. */
const SEARCHES = [
  { role: 'ds', status: 'active' },
  { role: 'd', status: 'finished' },
  { role: 's', status: 'finished' },
  { role: 'ds', status: 'matter' },
]

export const countTasks = (): Promise<void> => taskCounts(SEARCHES)
