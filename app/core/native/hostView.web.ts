import type { ComponentType } from 'react'

export const hostView = <Props extends object>(
  _name: string,
  standIn: ComponentType<Props>,
): ComponentType<Props> => standIn
