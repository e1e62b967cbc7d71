import { type RefObject, useLayoutEffect } from 'react'

/** Closes the keyboard when a text field unmounts with the focus. */
export const useBlurOnUnmount = (field: RefObject<{ blur(): void } | null>): void => {
  // React Native does so too late: it has unregistered the field by then, and ignores its `blur`.
  useLayoutEffect(() => () => field.current?.blur(), [field])
}
