/** On the phone all code comes in one bundle. */
export const sharedCode = async (): Promise<void> => undefined
