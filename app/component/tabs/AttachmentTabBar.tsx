import { type TabSelection, TopTabBar } from './TopTabBar'

/** A centred row of a few tabs, for the `renderBar` of `TopTabs`. `showAttachment` hides it. */
export function AttachmentTabBar({
  showAttachment,
  ...selection
}: TabSelection<string> & { showAttachment?: boolean }) {
  return showAttachment ? null : <TopTabBar {...selection} align="center" />
}
