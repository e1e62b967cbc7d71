import { type Theme, WIDTH } from './templates'

/** What lies under everything: a gradient with light shapes. */
export const ground = ({ ground: [from, to] }: Theme, height: number): string =>
  `<linearGradient id="ground" x2=".35" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
  <rect width="${WIDTH}" height="${height}" fill="url(#ground)"/>
  <g fill="#fff"><circle cx="690" cy="70" r="210" opacity=".1"/><circle cx="640" cy="30" r="110" opacity=".1"/>
  <circle cx="20" cy="${height - 120}" r="230" opacity=".07"/>
  <path d="M0 ${height * 0.42}q190 -90 375 -20t375 -30V${height}H0z" opacity=".06"/></g>`
