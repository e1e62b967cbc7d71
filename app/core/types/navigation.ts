/** A request to move between screens. The navigation host alone carries it out. */
export interface NavView {
  func: 'navigate' | 'navigateAuto' | 'replace' | 'replaceAuto' | 'pop' | 'popFrom' | 'popToTop' | 'next'
  /** Of a route; for `popFrom` the key of the screen that closes with all above it. */
  name?: string
  options?: Record<string, any> | null
}

/** One screen of the stack, as `d.scenes` mirrors it; the last one is on top. */
export interface Scene {
  key: string
  routeName: string
  route: { key: string; routeName: string; params?: any }
}

/** A page named by a shared link or a push. */
export interface SharedPage {
  type?: string
  id?: string | number
  userId?: string
  inviteCode?: string
}
