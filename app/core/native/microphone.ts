import { permissions } from './permissions'

/** Whether the client may record. Asks the user who has not allowed it yet. */
export const askForMicrophone = async (): Promise<boolean> => !(await permissions.ask(['microphone'])).length
