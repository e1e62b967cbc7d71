/** On the phone all code comes in one bundle. */
export const sharedCode = async (): Promise<void> => undefined
export const isCodeGone = async (_error: unknown): Promise<boolean> => false
export const renewKeptPage = async (_error: unknown): Promise<void> => undefined
