import { LoginGate } from '../component/states/LoginGate'
import { onBackKey } from '../core/native/backKey'
import { d } from '../core/state'
import { BaseScreen } from './BaseScreen'

/** A screen for signed-in users: a guest sees the login in its place, and it loads once he has signed in. */
export class GatedScreen<P extends object = object, S = object, More = object> extends BaseScreen<
  P,
  S,
  More
> {
  componentDidMount() {
    if (d.user) return void this.start()
    const stop = this.listen('onLoginSuccess', () => {
      stop()
      this.start()
    })
  }

  protected start(): unknown {
    return null
  }

  /** Takes the back key while this screen is on top. */
  protected onBack(handler: () => void) {
    this.hold(
      onBackKey(() => {
        if (!this.isOnTop || !d.user) return false
        handler()
        return true
      }),
    )
  }

  render() {
    return <LoginGate view={() => this.renderContentView()} />
  }
}
