import { useListen } from '../core/hooks/lifetime'
import { useModel } from '../core/hooks/Model'
import { useScreen } from '../core/hooks/useScreen'
import { NoticeQueue } from './NoticeQueue'

/** Shows the platform's notices to all users over any screen, one after the other. */
export function NoticeAllAlert() {
  const screen = useScreen()
  const [{ Card, notice }, queue] = useModel(() => new NoticeQueue(screen))
  useListen('noticeAll', queue.push)
  return Card && <Card notice={notice} onClose={queue.next} />
}
