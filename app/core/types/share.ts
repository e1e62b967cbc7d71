/** The ways to share something. */
export type ShareChannel = 'Friend' | 'clerkShop' | 'PYQ' | 'Url' | 'message' | 'poster' | 'IM'
