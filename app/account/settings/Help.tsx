import { Card, FormPage } from '../../component/form/FormPage'
import { MenuRow } from '../../component/form/MenuRow'
import { link_aboutUs, link_useAgree } from '../../core/appConstants'
import { useListen } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'

const manualDocuments = [
  { title: '使用协议', url: link_useAgree },
  { title: '关于我们', url: link_aboutUs },
]

/** The user manual, and the way to remove the account. */
export default function Help() {
  const { exitView } = useScreen()
  useListen('user', () => {
    if (!d.user) exitView()
  })
  return (
    <FormPage back title="使用手册">
      <Card>
        {manualDocuments.map(content => (
          <MenuRow
            key={content.title}
            title={content.title}
            onPress={() => openView('HtmlContent', { content })}
          />
        ))}
      </Card>
      <Card>
        <MenuRow title="账户注销" onPress={() => openView('MineRemoveAccount')} />
      </Card>
    </FormPage>
  )
}
