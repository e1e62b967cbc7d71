import { Card, FormPage } from '../../component/form/FormPage'
import { MenuRow } from '../../component/form/MenuRow'
import { link_aboutUs, link_useAgree } from '../../core/appConstants'
import { d } from '../../core/state'
import { BaseScreen } from '../../shell/BaseScreen'

const manualDocuments = [
  { title: '使用协议', url: link_useAgree },
  { title: '关于我们', url: link_aboutUs },
]

/** The user manual, and the way to remove the account. */
export default class Help extends BaseScreen {
  componentDidMount() {
    this.listen('user', () => {
      if (!d.user) this.exitView()
    })
  }

  renderContentView() {
    return (
      <FormPage back={this.getBackView()} title="使用手册">
        <Card>
          {manualDocuments.map(content => (
            <MenuRow
              key={content.title}
              title={content.title}
              onPress={() => this.openView('HtmlContent', { content })}
            />
          ))}
        </Card>
        <Card>
          <MenuRow title="账户注销" onPress={() => this.openView('MineRemoveAccount')} />
        </Card>
      </FormPage>
    )
  }
}
