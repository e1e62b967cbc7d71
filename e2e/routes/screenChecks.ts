/** What the browser's table of all routes asks of the screen on top. */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { picture, takesTaps, until } from '../person'
import { hasOpenRequests } from '../waiting'

/**
 * Lets two frames pass and the page finish what it has to do, which on a busy machine takes longer. Tells whether it
 * has made a call meanwhile that never reached the network.
 */
const callsInTwoFrames = (page: Page) =>
  page.evaluate(async () => {
    const before = (globalThis as any).troubledCalls
    await new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done)))
    await new Promise(done => requestIdleCallback(done, { timeout: 300 }))
    return (globalThis as any).troubledCalls !== before
  })

/** Waits until all calls are answered and the answers are drawn without leading to further calls. */
export const settle = (page: Page) =>
  until(async () => {
    const wasBusy = hasOpenRequests(page)
    return !(await callsInTwoFrames(page)) && !wasBusy && !hasOpenRequests(page)
  }, 'the end of its calls')

/** Fails where a missing value has become a text: on the page, in an input, in a spoken label or in a toast. */
export const assertNoMissingValue = async (page: Page): Promise<void> => {
  const text = await page.evaluate(() => {
    const inputs = [...document.querySelectorAll<HTMLInputElement>('input, textarea')]
    return [
      // biome-ignore lint/performance/useDomNodeTextContent: only the text that is drawn counts
      document.body.innerText,
      ...inputs.flatMap(one => [one.value, one.placeholder]),
      ...[...document.querySelectorAll('[aria-label]')].map(one => one.ariaLabel),
      ...(globalThis as any).toastLog.unclaimed.splice(0),
    ].join('\n')
  })
  const lines = text.match(/^.*(undefined|NaN|null|Invalid Date|\[object Object\]).*$/gm)
  assert.ok(!lines, `shows ${lines?.map(line => `"${line}"`).join(', ')}`)
}

/** One field of each kind that a finger can reach: lists repeat theirs. */
const openFields = async (page: Page) => {
  const list = await page.evaluateHandle(() => {
    const kinds = new Map<string, HTMLInputElement>()
    const isCovered = document.querySelector('[aria-modal="true"]')
    for (const one of document.querySelectorAll<HTMLInputElement>('input:not([type=file]), textarea')) {
      if (isCovered || one.readOnly || one.disabled || one.closest('[aria-hidden="true"]')) continue
      if (one.checkVisibility({ opacityProperty: true })) kinds.set(one.placeholder || one.ariaLabel!, one)
    }
    return [...kinds.values()]
  })
  return [...(await list.getProperties()).values()].flatMap(one => one.asElement() ?? [])
}

/** A tap into a field brings the focus, and what is typed then stays there. */
export const assertTakesText = async (page: Page): Promise<void> => {
  const fields = await openFields(page)
  if (fields.length) await takesTaps(page)
  for (const field of fields) {
    // The digits of a password are typed outside of the screen, into a field that has the focus from the start.
    if ((await field.boundingBox())!.x >= 0) await field.tap()
    // A field that marks its text does so a moment after it has got the focus, and no person types sooner.
    const typed = await field.evaluate(async one => {
      await new Promise(done => setTimeout(done))
      return /手机|电话|\d{11}/.test((one as HTMLInputElement).placeholder + one.ariaLabel)
        ? '13800000002'
        : '12'
    })
    await page.keyboard.press('ControlOrMeta+a')
    await page.keyboard.type(typed)
    const fault = await field.evaluate((one, typed) => {
      const { value, placeholder, ariaLabel } = one as HTMLInputElement
      const isTyped = document.activeElement === one && value.includes(typed)
      return isTyped ? '' : `the field "${placeholder || ariaLabel}" shows "${value}" after typing ${typed}`
    }, typed)
    assert.ok(!fault, fault)
  }
}

const isLoading = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll('[role="progressbar"], [data-testid="skeleton"]')].some(
      sign =>
        !sign.closest('[aria-hidden="true"]') &&
        (sign.firstElementChild ?? sign).checkVisibility({
          visibilityProperty: true,
          opacityProperty: true,
        }) &&
        // A chat keeps a spinner above its oldest message, and loads only when that is scrolled to.
        sign.getBoundingClientRect().bottom > 0,
    ),
  )

/** The screen stops calling and loading, and shows no missing value. */
export const assertAtRest = async (page: Page, pictureName: string): Promise<void> => {
  await settle(page)
  await until(async () => !(await isLoading(page)), 'the end of loading')
  await picture(page, pictureName)
  await assertNoMissingValue(page)
}

/** Presses a way out that nothing covers, or dismisses a dialog that has none. Tells whether the main tabs are on top then. */
const stepBack = (page: Page, byBackKey: boolean) =>
  page.evaluate(async byBackKey => {
    const { d } = await (globalThis as any).globalData()
    if (d.scenes.length === 1) return true
    const dialog = [...document.querySelectorAll('[aria-modal="true"]')].at(-1)
    const words = dialog ? /^(确定|确认|我?知道了|放弃|退出|关闭)/ : /^(返回|关闭|取消|退出|确定关闭)/
    const ways = [...(dialog ?? document).querySelectorAll<HTMLElement>('[role="button"]')].filter(button => {
      if (!words.test(button.ariaLabel ?? button.textContent!) || !button.checkVisibility()) return false
      const { x, y, width, height } = button.getBoundingClientRect()
      const hit = document
        .elementsFromPoint(x + width / 2, y + height / 2)
        .find(one => !one.matches('[data-testid="tap-shield"]'))
      return button.contains(hit ?? null)
    })
    // The answer to "do you want to leave?" comes before the button that asked.
    const way = ways.find(button => button.textContent!.startsWith('确定')) ?? ways[0]
    if (way) way.click()
    else if (dialog) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
    else if (byBackKey) dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }))
    await new Promise(requestAnimationFrame)
    return d.scenes.length === 1
  }, byBackKey)

/** Goes back to the main tabs by the screen's own buttons. `byBackKey` is for a screen that has none. */
export const leave = async (page: Page, byBackKey: boolean): Promise<void> => {
  await until(() => stepBack(page, byBackKey), 'a way to leave')
}
