import { requestRecordingPermissionsAsync } from 'expo-audio'

export const askForMicrophone = (): Promise<boolean> =>
  requestRecordingPermissionsAsync().then(
    ({ granted }) => granted,
    () => false,
  )
