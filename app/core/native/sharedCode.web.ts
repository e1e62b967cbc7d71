/**
 * What many screens share lies in a file of its own, which the first screen does not need: the page only
 * names it. It has to be there before the code of any further screen.
 */
let coming: Promise<void> | undefined

const sharedAddress = () => document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content

const fetchScript = (address: string) =>
  new Promise<void>((done, fail) => {
    const script = document.createElement('script')
    script.src = address
    script.onload = () => done()
    script.onerror = () => {
      coming = undefined
      fail(new Error('the shared code cannot be had'))
    }
    document.head.append(script)
  })

export const sharedCode = (): Promise<void> => {
  const address = sharedAddress()
  coming ??= address ? fetchScript(address) : Promise.resolve()
  return coming
}

/** Milliseconds after which a server that does not answer counts as out of reach. */
const PATIENCE = 5000

/**
 * Tells why code could not be loaded: true where the server answers and no longer has it, because a new release has
 * taken its place. Expo's error names the script.
 */
export const isCodeGone = async (error: unknown): Promise<boolean> => {
  // Many servers answer with their page where a file is missing. A browser takes it for a script, which has no module.
  if (/unknown module/.test(String(error))) return true
  const address = (error as { request?: string }).request ?? sharedAddress()
  if (!address) return false
  const options: RequestInit = { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) }
  const answer = await fetch(address, options).catch(() => null)
  // Where the server forbids that, the browser refuses the page.
  const isPage = answer?.ok && answer.headers.get('content-type')?.startsWith('text/html')
  return isPage || answer?.status === 404 || answer?.status === 410
}

/**
 * A browser may open a page that it has kept, of a release whose further code is gone. It is loaded anew by itself, but
 * only once: the new one may lack its code too.
 */
export const renewKeptPage = async (error: unknown): Promise<void> => {
  const [page] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  if (page?.type !== 'reload' && (await isCodeGone(error))) location.reload()
}
