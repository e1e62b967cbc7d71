/**
 * What many screens share lies in a file of its own, which the first screen does not need: the page only
 * names it. It has to be there before the code of any further screen.
 */
let coming: Promise<void> | undefined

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
  const address = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content
  coming ??= address ? fetchScript(address) : Promise.resolve()
  return coming
}
