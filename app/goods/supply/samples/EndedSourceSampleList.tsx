import SourceSampleList from './SourceSampleList'

/** A plain list of the sources that have been deleted. */
export default class EndedSourceSampleList extends SourceSampleList {
  protected statuses = '[-1]'

  componentDidMount() {
    this.pager.refresh()
  }
}
