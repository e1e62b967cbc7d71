import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { PageFoot } from '../../component/layout/Page'
import { LoginGate } from '../../component/states/LoginGate'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import { NewsTypeTabs } from '../types/NewsTypeTabs'
import { PostFields } from './PostFields'
import { PostForm, type PostFormKind, type PostFormParams } from './PostForm'

/** The form that publishes or edits a post. */
export function PostFormPage({ kind, params }: { kind: PostFormKind; params: PostFormParams }) {
  const screen = useScreen()
  const [state, form] = useModel(() => new PostForm(screen, kind, params))
  const { status, errorText, draft, isEdited, types, merchant } = state
  const leave = useAskBeforeLeaving({ isEdited })
  useMount(() => d.user && form.load())
  useListen('onLoginSuccess', form.load)
  useListen('merchantNewsTypeReload', form.reloadTypes)
  useListen('merchantNewsTypeDel', form.removeType)

  const renderForm = () => (
    <FormPage
      back={leave}
      title={kind.title}
      status={status}
      onRetry={form.load}
      stateProps={{ errorText }}
      foot={
        <PageFoot>
          <BigButton label={kind.submit} onPress={form.submit} />
        </PageFoot>
      }
    >
      <Card>
        <NewsTypeTabs
          typeDataArr={types}
          selectedType={draft.selectedType}
          onPressTypeSelect={selectedType => form.change({ selectedType })}
          onTypePicked={form.addType}
          permissionCode={form.permissionCode}
          tagCode={params.tagCode ?? merchant?.tagCode}
        />
      </Card>
      <PostFields
        draft={draft}
        isMainStore={merchant?.merchantType === 'mainStore'}
        onChange={form.change}
        onPanorama={form.takePanorama}
        onUpload={form.uploadChanged}
        onChooseGoods={form.chooseGoods}
      />
    </FormPage>
  )

  return <LoginGate view={renderForm} />
}
