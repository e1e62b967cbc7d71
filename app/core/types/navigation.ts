/** A request to move between screens. The navigation host alone carries it out. */
export interface NavView {
  func: 'navigate' | 'navigateAuto' | 'replace' | 'replaceAuto' | 'pop' | 'popToTop' | 'next'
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
