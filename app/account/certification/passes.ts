import { toast } from '../../core/toast'

/** Whether something holds, what the user is told when it does not, and for how many milliseconds. */
export type Check = [holds: unknown, message: string, duration?: number]

/** Tells the user of the first check that fails. */
export const passes = (checks: Check[]): boolean => {
  const failed = checks.find(([holds]) => !holds)
  if (failed) toast(failed[1], failed[2])
  return !failed
}
