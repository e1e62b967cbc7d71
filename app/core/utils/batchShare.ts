/** A new token for one act of sharing. It names the sharer to the platform when others follow his link. */
export const getBatchShare = ({ userId }: { userId?: string }): string =>
  `${userId ?? ''}_${Date.now().toString(36)}`
