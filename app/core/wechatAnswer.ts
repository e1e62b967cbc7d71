/** Tells whether WeChat did what it was asked for. Its bridges answer `errCode` as a number or as a text. */
export const isDone = (answer?: { errCode?: number | string | null } | null): boolean =>
  [0, '0'].includes(answer?.errCode ?? '')
