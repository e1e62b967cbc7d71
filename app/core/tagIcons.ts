import { tell } from './answer'
import type { Answer, Failure, Success } from './call'
import { catalogueCalls } from './calls/catalogue'
import { service } from './service'
import { d, save } from './state'
import type { Tag } from './types/basics'

const { tagChildren, tagTree } = service(catalogueCalls)

const iconOf = ({ icons }: Tag) => icons?.find(one => one.type === 'icon')?.url

/** Notes the icon of each tag under its name in `d.tagMap`. */
const keepIcons = async <Out>(
  sent: Promise<Answer<Out>>,
  tagsIn: (data: Out) => Tag[],
  success?: Success<Out> | null,
  failure?: Failure | null,
) => {
  const answer = await sent
  if (answer.success) {
    const tags = tagsIn(answer.data)
    for (const tag of tags) tag.icon = iconOf(tag)
    const icons = tags.flatMap(({ name, icon }) => (icon ? [[name, icon]] : []))
    await save('tagMap', { ...d.tagMap, ...Object.fromEntries(icons) })
  }
  return tell(answer, success, failure)
}

/** Loads the icons of the tags below a tag. */
export const loadTagIcons = (tagCode: string, success?: Success<Tag[]> | null, failure?: Failure | null) =>
  keepIcons(tagChildren(tagCode), tags => tags ?? [], success, failure)

/** Loads the icons of a tree's third level. */
export const loadTreeIcons = (rootCode: string, success?: Success<Tag> | null, failure?: Failure | null) =>
  keepIcons(tagTree(rootCode), tree => (tree?.subs ?? []).flatMap(tag => tag.subs ?? []), success, failure)
