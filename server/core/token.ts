import { randomBytes } from 'node:crypto'

/** A text that nobody can guess. */
export const token = (bytes = 16): string => randomBytes(bytes).toString('hex')
