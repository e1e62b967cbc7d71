import { format } from '../../app/core/utils/dates'
import { escapeHtml } from '../core/webPage'
import { render } from '../pictures/render'
import type { Agreement } from './agreements'

export const TERMS = [
  ['一、合作内容', '乙方在汀岚云集平台开展本协议所列的业务，甲方提供技术与结算服务。'],
  ['二、双方责任', '乙方保证资料真实、依法经营；甲方保障平台稳定运行，并保护乙方的信息。'],
  ['三、生效', '本协议自电子签署之日起生效，有效期一年。'],
]

/** A signed agreement as one sheet of paper, in PNG. */
export const documentPicture = ({ fileName, identity, signedTime }: Agreement): Promise<Buffer | null> => {
  const sections = [
    ...TERMS,
    ['电子签章', '甲方：汀岚云集', `乙方：${identity?.name ?? ''}`, `签署于 ${format(signedTime!)}`],
  ]
  const line = (text: string, y: number, size: number) =>
    `<text x="70" y="${y}" font-size="${size}">${escapeHtml(text)}</text>`
  const lines = sections.flatMap(([title, ...texts], place) => {
    const top = 240 + place * 150
    return [line(title, top, 26), ...texts.map((text, n) => line(text, top + 50 + n * 40, 20))]
  })
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 840 1188" font-family="Noto Sans CJK SC, sans-serif" fill="#27292b"><rect width="840" height="1188" fill="#fff"/>${line(fileName, 130, 40)}${lines.join('')}</svg>`
  return render(svg, 1240)
}
