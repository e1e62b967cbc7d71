import { Card, FormPage } from '../../../component/form/FormPage'
import { ListCell } from '../../../component/lists/ListCell'
import { w1 } from '../../../component/screenScale'
import { BaseScreen } from '../../../shell/BaseScreen'
import { type CreateEntry, loadFounder, NOTHING_TO_FOUND } from './createMenu'

/** Chooses the kind of group to found. */
export default class IMCreateGroup extends BaseScreen<object, { entries?: CreateEntry[] }> {
  state: { entries?: CreateEntry[] } = {}

  async componentDidMount() {
    this.setState({ entries: (await loadFounder()).entries })
  }

  renderContentView() {
    const { entries } = this.state
    const status = entries?.length ? 'content' : 'empty'
    return (
      <FormPage
        title="增加群聊"
        back={this.getBackView()}
        status={entries ? status : 'init'}
        emptyText={NOTHING_TO_FOUND}
      >
        <Card>
          {entries?.map(({ title, note, onPress }) => (
            <ListCell
              key={title}
              title={title}
              description={note}
              padding={w1(16)}
              fontSize={16}
              onPress={onPress}
            />
          ))}
        </Card>
      </FormPage>
    )
  }
}
