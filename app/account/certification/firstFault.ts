/** Whether something holds, and what the user is told when it does not. */
export type Check = [holds: unknown, message: string]

/** The message of the first check that fails. */
export const firstFault = (checks: Check[]): string | undefined => checks.find(([holds]) => !holds)?.[1]
