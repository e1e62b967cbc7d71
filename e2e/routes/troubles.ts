/** What comes back for every service call in each kind of trouble; null where nothing does. */
export const TROUBLES = {
  failing: {
    status: 500,
    body: { resultCode: 'platform.error', message: '系统繁忙，请稍后再试', data: null },
  },
  'answering-null': { status: 200, body: { resultCode: 'success', message: '', data: null } },
  unreachable: null,
}

/** What comes back for all that a form sends. Calls that only ask reach the platform. */
export const SENDING_TROUBLES = {
  refused: {
    verb: 'POST',
    status: 400,
    body: { resultCode: 'form.refused', message: '平台没有接受', data: null },
  },
  lost: { verb: 'POST', status: 502, body: {} },
}

interface Trouble {
  /** Calls of another verb reach the platform. */
  verb?: string
  status: number
  body: object
}

/** Runs in the page: answers its service calls in the platform's place, and counts them. Its code still loads. */
export const beginTrouble = (answer: Trouble | null): void => {
  const scope = globalThis as any
  scope.realFetch ??= fetch.bind(scope)
  scope.troubledCalls = 0
  scope.fetch = async (address: unknown, init?: { method?: string }) => {
    const isOther = answer?.verb && answer.verb !== init?.method
    if (isOther || !String(address).includes('/brightloom/')) return scope.realFetch(address, init)
    scope.troubledCalls++
    await new Promise(done => setTimeout(done))
    if (!answer) throw new TypeError('Failed to fetch')
    // Reading the body of a real `Response` may outlast the frames for which a check waits.
    return Object.assign(new Response(null, { status: answer.status }), {
      async json() {
        return { ...answer.body }
      },
    })
  }
}

/** Runs in the page: lets its calls reach the platform again, and tells how many did not. */
export const endTrouble = (): number => {
  const scope = globalThis as any
  scope.fetch = scope.realFetch
  return scope.troubledCalls
}
