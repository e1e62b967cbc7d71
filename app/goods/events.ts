import type { CategoryKind } from '../core/types/category'

declare module '../core/events' {
  interface AppEvents {
    /** Goods were published, or edited. */
    ActivityNewSuccess: null
    ActivityEditSuccess: null
    /** An agent has published or edited goods of a brand. */
    agentGoodEditeSuccess: null
    /** An agent has left an agency, or withdrawn an application. */
    exitAgentGoodSuccess: null
    /** A freight template was saved. */
    ActivityAddSuccess: null
    /** A source was changed. */
    productUpdateAgent: null
    /** A brand has decided applications. */
    productAgentSuccess: null
    /** The agencies between two enterprises have changed. */
    GroupForAgency: null
    GroupForAgencyApply: null
    /** A category of this kind was added; null stands for both kinds. */
    eventTypeReload: CategoryKind | null
    eventTypeDelSuccess: { code: string; type: CategoryKind }
  }
}
