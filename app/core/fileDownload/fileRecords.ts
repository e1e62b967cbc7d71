import AsyncStorage from '@react-native-async-storage/async-storage'
import { withRoom } from '../storage'
import { AlertDialogNotice } from '../utils/alerts'

/** Which files were downloaded from where: the records stand beside the client's own, under a prefix. */
const PREFIX = 'file:'

export const saveUrl = (key: string, address: string): Promise<void> =>
  withRoom(PREFIX + key, () => AsyncStorage.setItem(PREFIX + key, address))

export const deleteUrl = (key: string): Promise<void> => AsyncStorage.removeItem(PREFIX + key)

/** The keys of all records; none when the storage fails. */
export const getAllKeys = async (): Promise<string[]> => {
  const all = await AsyncStorage.getAllKeys().catch(() => [])
  return all.filter(key => key.startsWith(PREFIX)).map(key => key.slice(PREFIX.length))
}

export const getAllValue = async (
  keys: readonly string[],
  callback?: (addresses: Record<string, string>) => void,
): Promise<Record<string, string>> => {
  const pairs = await AsyncStorage.multiGet(keys.map(key => PREFIX + key)).catch(() => [])
  const addresses = Object.fromEntries(
    pairs.map(([key, address]) => [key.slice(PREFIX.length), address ?? '']),
  )
  callback?.(addresses)
  return addresses
}

/** Empties the phone's whole store, the client's own records included. */
export const getClearAll = (): Promise<void> =>
  AsyncStorage.clear().then(
    () => AlertDialogNotice('提示', '删除成功'),
    () => AlertDialogNotice('提示', '删除失败'),
  )
