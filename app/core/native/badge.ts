/** Without the host application Android shows no count on the icon. */
export const setBadge = (_count: number): void => undefined
