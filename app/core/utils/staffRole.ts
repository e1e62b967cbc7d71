/** A person's role in an enterprise as a number; -1 for somebody who does not work there. */
export const staffRole = (role: unknown): number =>
  ['0', '1', '2'].includes(String(role)) ? Number(role) : -1
