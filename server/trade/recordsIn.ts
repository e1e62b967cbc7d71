import { jsonParse } from '../../app/core/utils/json'
import { refuse } from '../refusal'

/** Reads a list of records that came as JSON text. */
export const recordsIn = <T extends object>(text: string | undefined): Partial<T>[] => {
  const list = jsonParse(text || '[]')
  const isList = Array.isArray(list) && list.every(one => one && typeof one === 'object')
  return isList ? list : refuse('参数格式不正确', 'list.invalid')
}
