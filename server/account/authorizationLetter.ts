/*
 * Serves a fixed, blank form with which a business authorises a person to collect its payments, as
 * one HTML page at its own path; its text depends neither on the request nor on the world.
 */
import type { Page } from '../page'
import { webPage } from '../webPage'

const BODY = `<style>body{background:#fff}</style><main>
<h1 style="text-align:center">委托收款授权书</h1>
<p>委托方（营业执照名称）：________________</p>
<p>统一社会信用代码：____________________</p>
<p>法定代表人 / 经营者：______________</p>
<p>受托方（收款人）：______________</p>
<p>受托方身份证号码：____________________</p>
<h2>一、委托事项</h2>
<p>委托方授权受托方以其本人名下的银行卡，代为收取委托方在汀岚云集平台产生的推广收益及其他结算款项。款项汇入下列账户，即视为平台已向委托方付款。</p>
<p>开户银行：____________________</p>
<p>银行卡号：____________________</p>
<p>银行预留手机号：____________________</p>
<h2>二、委托期限</h2>
<p>自 ______ 年 ____ 月 ____ 日起，至委托方书面撤销本授权之日止。</p>
<h2>三、双方承诺</h2>
<p>委托方与受托方保证所填信息真实有效。因信息错误或双方之间的纠纷造成的损失，由双方自行承担。</p>
<p style="margin-top:40px">委托方（盖章）：______________</p>
<p>受托方（签字）：______________</p>
<p>日期：______ 年 ____ 月 ____ 日</p>
</main>`

/** The letter that enterprises print, fill in and photograph. */
export const authorizationLetter: Page = {
  path: '/pages/authorization-letter.html',
  handle({ response }) {
    // The charset is named because the form is in Chinese, which a browser that guesses another
    // encoding would garble.
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
    response.end(webPage('委托收款授权书', BODY))
  },
}
