import { toast } from '../../core/toast'

/** A condition, the toast when it does not hold, and how many milliseconds the toast shows. */
export type Check = [holds: unknown, message: string, duration?: number]

/** Whether all conditions hold. The first that does not is told to the user. */
export const passes = (checks: Check[]): boolean => {
  const failed = checks.find(([holds]) => !holds)
  if (failed) toast(failed[1], failed[2])
  return !failed
}
