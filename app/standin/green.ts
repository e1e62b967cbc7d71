/** The colour of WeChat. */
export const GREEN = '#07C160'
