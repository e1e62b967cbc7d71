/** What a form has not changed, as it is now: somebody else may have saved it since the form has loaded. */
export const withFresh = <T extends object>(typed: T, loaded: Partial<T> = {}, fresh: Partial<T> = {}): T => {
  const isUntouched = (field: string) =>
    JSON.stringify(typed[field as keyof T]) === JSON.stringify(loaded[field as keyof T])
  return { ...typed, ...Object.fromEntries(Object.entries(fresh).filter(([field]) => isUntouched(field))) }
}
