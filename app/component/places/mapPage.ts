import ownStyle from 'text:./page.css'
import script from 'text:./page.js'
import style from 'text:leaflet/dist/leaflet.css'
import leaflet from 'text:leaflet/dist/leaflet.js'

/** The HTML of the map page with Leaflet inside, so that nothing has to be downloaded for it. */
export const mapPage = `<!doctype html><html lang="zh-CN"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1,user-scalable=no">
<style>${style}${ownStyle}</style></head><body><div id="map"></div>
<script>${leaflet}</script><script>${script}</script></body></html>`
