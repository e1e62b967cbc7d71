/** Sends the form on top while the platform refuses it, and once more while no answer comes. */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { routesOf, top, until } from '../person'
import { assertAtRest, settle } from './screenChecks'
import { beginTrouble, endTrouble, SENDING_TROUBLES } from './troubles'

/** The buttons that send a form. */
const SENDS = /^(保存|保存签名.*|提交.*|确认.*|发布|发布商品|发布上平台审核)$/

const fieldsOf = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLInputElement>('input, textarea')].map(({ value }) => value),
  )

/** Whether a toast or a question has come since the last check. */
const isTold = (page: Page) =>
  page.evaluate(() => {
    const { unclaimed, standing } = (globalThis as any).toastLog
    return Boolean(unclaimed.length || standing || document.querySelector('[aria-modal="true"]'))
  })

/**
 * A form that was not accepted stops loading, says so, stays open with all that was typed, and can be sent again. One
 * that asks for more before it sends anything is left alone.
 */
export const assertOutlivesRefusal = async (page: Page, name: string): Promise<void> => {
  const button = top(page).getByRole('button', { name: SENDS }).last()
  if (!(await button.isVisible())) return
  const form = [await routesOf(page), await fieldsOf(page)]
  const send = async () => {
    await button.click()
    await settle(page)
    return page.evaluate(() => (globalThis as any).troubledCalls > 0)
  }
  for (const [trouble, answer] of Object.entries(SENDING_TROUBLES)) {
    await page.evaluate(beginTrouble, answer)
    const isFirst = answer === SENDING_TROUBLES.refused
    // The button ignores a second tap that comes too soon.
    const isSent = isFirst ? await send() : await until(send, 'the form to be sent again')
    if (isSent && isFirst) await until(() => isTold(page), 'a word about the refusal')
    if (isSent) await assertAtRest(page, `route-${name}-${trouble}`)
    await page.evaluate(endTrouble)
    if (!isSent) return
    assert.deepEqual(
      [await routesOf(page), await fieldsOf(page)],
      form,
      `the form that was ${trouble} has changed`,
    )
  }
}
