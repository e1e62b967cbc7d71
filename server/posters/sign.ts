/** Each format as a small drawing, 42 wide and 57 high. `COLOUR` is that of its state. */
const signs: Record<string, string> = {
  pyq: `<rect x="10" y="6" width="22" height="45" rx="4" fill="none" stroke="COLOUR" stroke-width="2.4"/>
    <path d="M18 10.5h6" stroke="COLOUR" stroke-width="2" stroke-linecap="round"/>
    <rect x="14" y="16" width="14" height="16" rx="2" fill="COLOUR" opacity=".35"/><path d="M14 37h14M14 42h9" stroke="COLOUR" stroke-width="2" stroke-linecap="round"/>`,
  hbt: `<rect x="5" y="8" width="32" height="41" rx="3" fill="none" stroke="COLOUR" stroke-width="2.4"/>
    <rect x="10" y="13" width="22" height="17" rx="2" fill="COLOUR" opacity=".35"/><path d="M10 36h22M10 42h13" stroke="COLOUR" stroke-width="2" stroke-linecap="round"/>`,
  ylb: `<path d="M12 5h18v42H12z" fill="none" stroke="COLOUR" stroke-width="2.4" stroke-linejoin="round"/>
    <rect x="15.5" y="9" width="11" height="14" rx="1.5" fill="COLOUR" opacity=".35"/><path d="M16 29h10M16 34h7M7 51h28M12 47l-3 4M30 47l3 4" stroke="COLOUR" stroke-width="2" stroke-linecap="round"/>`,
}

const colours: Record<string, string> = { on: '#2E6DFF', off: '#A0A0A0' }

/** `hbt-on`: the sign of a format, for the selected one or for the others. */
export const formatSign = (name: string): string | null => {
  const [format, state] = name.split('-')
  if (!Object.hasOwn(signs, format) || !Object.hasOwn(colours, state ?? '')) return null
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 42 57">${signs[format].replaceAll('COLOUR', colours[state])}</svg>`
}
