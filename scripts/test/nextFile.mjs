/** In the list of tests, the name of what loads the next file. */
export const NEXT_FILE = 'the next file'
