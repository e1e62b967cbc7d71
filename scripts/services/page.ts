import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { recordsFor } from './records'
import { road } from './road'
import { type Service, services } from './rows'
import type { Field } from './shapes'

const INTRO = `# The services of the platform

Everything that the client asks of its platform. \`npm run services\` writes this page from the tables of calls
(\`app/core/calls/\`, and each feature's \`calls.ts\`). [embedding.md](embedding.md) has the settings, and
[what a platform answers beside the services](embedding.md#beside-the-services).

- **fixed**: the place and the meaning are agreed. A platform answers there.
- All others were **chosen by this client and may be changed**: by the platform's owner, together with the row in its
  table.

The paths lie below \`/brightloom\`. A GET has its parameters in the address, a POST in a form. All are texts: a type
only tells what the text holds, and lists and records travel as JSON. A parameter with \`?\` may be left out.

The answer is JSON, \`{resultCode, message, data}\`, with the HTTP status 200 for a success. What is listed here after
the arrow is \`data\`:

| | |
|---|---|
| nothing | \`data\` is not read |
| …, or nothing | \`data\` may be missing, which means that there is none |
| list of … | a missing one is an empty list |
| page of … | \`{list, index, limit, page, count}\`: this page, its number from 1, its size, how many pages and rows there are. Some lists ask for their first page as 0. Without \`page\` the client asks on until a page is empty. A bare list does too |
| anything else | the client takes a success without \`data\` for a failure |

The [records](#records) that the types name stand at the end. A field with \`?\` may be left out of them. One that is null
counts as left out, or as an empty list where the record needs a list; only in \`sort\`, \`merchantTypeAudit\`, the
\`status\` beside a \`merchantTypeStatus\`, the ways to pay a fee such as \`stepOnlineOnce\`, and the codes of payment
channels does null say something itself.
Numbers must come as JSON numbers, and texts as JSON texts, phone numbers too: sums of texts would be joined in place of
added. Ids of people, groups and live rooms may come as either.
[requests.md](requests.md) says how passwords and keys are encrypted and requests are signed,
**[what only the platform can refuse](requests.md#who-may-do-what)**, and which result codes the client acts on.
`

/** The first services of a new platform, which stand once more among all. */
const beginning = (all: Service[]): string => {
  const steps = road(all)
  const count = steps.flatMap(([, services]) => services).length
  return `## Where to begin

These ${count} services bring a new person from the registration to a paid order, and nothing else has to be there for it.
They stand once more in the lists below, among all others.

A service that is not there yet answers with the HTTP status 404 and a JSON record with a \`message\`, such as
\`{"resultCode": "service.unknown", "message": "该功能暂未开放"}\`. The user reads it where he has asked for something. Without
such a record, and in place of a list, he reads that the network has failed.

${steps.map(([step, services]) => `**${step}.**\n\n${services.map(lineOf).join('\n')}\n`).join('\n')}`
}

const ROOTS = [
  ['/remote/', 'The main service'],
  ['/order/', 'Goods, orders and payments'],
  ['/cloud/clerk/', 'Business cards'],
  ['/im/', 'Chat, groups and live rooms'],
  ['/vip/', 'Member cards and coupons'],
]

const fixed = new Set(
  readFileSync(join(__dirname, 'fixed.txt'), 'utf8')
    .trim()
    .split('\n')
    .map(line => line.split(/ +/, 2).join(' ')),
)

/** Null and undefined are not sent. */
const sent = ({ name, type: given, optional }: Field): string => {
  const type = given.replace(/ \| (null|undefined)\b/g, '')
  return name + (optional || type !== given ? '?' : '') + (type === 'string' ? '' : `: ${type}`)
}

const lineOf = ({ verb, path, note, takes, answers }: Service): string => {
  const place = `${verb} ${path}`
  const parameters = takes.length ? ` (\`${takes.map(sent).join(', ')}\`)` : ''
  const [, kind, type, end] = /^(list of |page of |)(.*?)(, or nothing|)$/.exec(answers)!
  const answer = answers === 'nothing' ? answers : `${kind}\`${type}\`${end}`
  const line = `- \`${place}\`${fixed.has(place) ? ' **fixed**' : ''}${parameters} → ${answer}${note && `. ${note}`}`
  const explained = takes.flatMap(({ name, note: more }) => (more ? `  - \`${name}\`: ${more}` : []))
  return [line, ...explained].join('\n')
}

/** The text of `docs/services.md`. */
export const servicesPage = (): string => {
  const all = services()
  const sections = ROOTS.map(([root, title]) => {
    const here = all.filter(({ path }) => path.startsWith(root))
    return `## ${title}\n\n${here.map(lineOf).join('\n')}\n`
  })
  const types = all.flatMap(({ module, answers, takes }) =>
    [answers, ...takes.map(({ type }) => type)].map(text => ({ module, text })),
  )
  const records = [...recordsFor(types)].map(
    ([file, declarations]) => `### ${file}\n\n\`\`\`ts\n${declarations.join('\n\n')}\n\`\`\`\n`,
  )
  return [INTRO, beginning(all), ...sections, '## Records\n', ...records].join('\n')
}
