/*
 * Offers a page of printed sample cards and serves each one as a PNG with a code that holds the
 * same data as a vCard. The page links every sample by its index in `SAMPLES`, and that index
 * comes back in the picture's address and goes to `printedCard`. There the entry becomes an SVG,
 * which is then rendered.
 */
import type { Page } from '../core/page'
import { webPage } from '../core/webPage'
import { render } from '../pictures/render'
import { drawCode } from '../share/codePictures'

const PATH = '/paper-cards'

/**
 * The keys go into the vCard unchanged, and `recognise` finds its labels by them. A key that
 * `LABELS` knows neither whole nor up to its semicolon would be missing from the result.
 */
const SAMPLES: Record<string, string>[] = [
  {
    FN: '宋雨桐',
    TITLE: '采购总监',
    ORG: '杭州云栖商贸有限公司',
    'TEL;TYPE=CELL': '13611112222',
    EMAIL: 'song@example.com',
    ADR: '杭州市西湖区学院路77号',
  },
  {
    FN: '韩东野',
    TITLE: '区域经理',
    ORG: '成都远川物流有限公司',
    'TEL;TYPE=CELL': '13633334444',
    'TEL;TYPE=WORK': '028-86001234',
    ADR: '成都市高新区天府三街19号',
  },
  {
    FN: '卢静安',
    TITLE: '馆长',
    ORG: '广州南岸美术馆',
    'TEL;TYPE=WORK': '020-38005678',
    ADR: '广州市海珠区阅江路8号',
  },
]

export const printedCard = async (place: number): Promise<Buffer | null> => {
  if (!SAMPLES[place]) return null
  // An entry such as `FN` and `宋雨桐` becomes the line `FN:宋雨桐`. `BEGIN:VCARD` has to come first,
  // because `recognise` ignores text that starts otherwise.
  const vCard = [
    'BEGIN:VCARD',
    'VERSION:3.0',
    ...Object.entries(SAMPLES[place]).map(field => field.join(':')),
    'END:VCARD',
  ]
  // Name and title have fixed places in the SVG. The other values follow in the sample's order, 48
  // units apart: the first at y 300, the third at 396.
  const { FN, TITLE, ...rest } = SAMPLES[place]
  const lines = Object.values(rest).map(
    (text, n) => `<text x="50" y="${300 + n * 48}" font-size="28">${text}</text>`,
  )
  // The code is an SVG of its own. Position and size on its root tag nest it in the right part of
  // the card, from x 490 to 880 of 900.
  const code = drawCode(vCard.join('\n')).replace('<svg ', '<svg x="490" y="75" width="390" height="390" ')
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 540" font-family="Noto Sans CJK SC, sans-serif" fill="#27292b"><rect width="900" height="540" fill="#faf7f0"/><rect width="16" height="540" fill="#2e6dff"/><text x="50" y="140" font-size="60">${FN}</text><text x="50" y="195" font-size="28">${TITLE}</text>${lines.join('')}${code}</svg>`
  return render(svg, 1200)
}

export const paperCardPage: Page = {
  path: PATH,
  async handle({ url, response }) {
    // Exactly one digit matches, so indexes 0 to 9 can be addressed. `place` stays a string here,
    // which lets '0' count as true and reach the first sample.
    const [, place] = /\/(\d)\.png$/.exec(url.pathname) ?? []
    if (place) {
      const png = await printedCard(Number(place))
      return void response.writeHead(png ? 200 : 404, { 'content-type': 'image/png' }).end(png)
    }
    const pictures = SAMPLES.map(
      ({ FN }, n) =>
        `<p><a download href="${PATH}/${n}.png"><img alt="${FN}" src="${PATH}/${n}.png"></a></p>`,
    )
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
    response.end(
      webPage(
        '纸质名片样张',
        `<main><h1>纸质名片样张</h1><p>用“拍名片”对准一张，或点击保存后从相册选择。</p>${pictures.join('')}</main>`,
      ),
    )
  },
}
