/* global L */
// The map inside its frame: it draws what it is sent, and tells of taps and moves.
const map = L.map('map', { zoomControl: false, minZoom: 9, maxZoom: 18 })
map.attributionControl.setPrefix(false)
const client = window.ReactNativeWebView
const tell = event => {
  const text = JSON.stringify(event)
  client ? client.postMessage(text) : parent.postMessage(text, '*')
}
const place = ({ lng, lat }) => ({ longitude: lng, latitude: lat })

const PIN =
  '<svg width="26" height="34" viewBox="0 0 26 34"><path fill="currentColor" stroke="#fff" stroke-width="1.5" d="M13 33C8 25 1 20 1 13a12 12 0 0 1 24 0c0 7-7 12-12 20z"/><circle cx="13" cy="13" r="4.5" fill="#fff"/></svg>'

const pin = (title, color) => {
  const box = document.createElement('div')
  box.className = 'pin'
  box.style.color = color
  if (title) box.appendChild(document.createElement('span')).textContent = title
  box.insertAdjacentHTML('beforeend', PIN)
  return box
}

const me = title => {
  const dot = document.createElement('div')
  dot.className = 'me'
  dot.appendChild(document.createElement('span')).textContent = title
  return dot
}

const spot = number => {
  const dot = document.createElement('div')
  dot.className = 'spot'
  dot.textContent = number
  return dot
}
let spotCount = 0

const marks = {}
const mark = (name, point, drawIcon) => {
  if (marks[name]) marks[name].remove()
  if (!point) return
  const icon = L.divIcon({ html: drawIcon(point.title), className: '', iconSize: [0, 0] })
  const options = { icon, title: point.title, interactive: false }
  marks[name] = L.marker([point.latitude, point.longitude], options).addTo(map)
}

/** Pixels by which a centre may differ from the one in view without a move. */
const SAME = 2
let last = {}

/** Moves only for a new centre or zoom, so that drawing anew never undoes what a finger did. */
const look = (center, zoom) => {
  const point = [center.latitude, center.longitude]
  const first = !last.zoom
  const moved = first || last.latitude !== center.latitude || last.longitude !== center.longitude
  const zoomed = last.zoom !== zoom
  last = Object.assign({}, center, { zoom })
  if (first) return map.setView(point, zoom, { animate: false })
  const away = map.latLngToContainerPoint(point).distanceTo(map.getSize().divideBy(2))
  if (zoomed || (moved && away > SAME)) map.setView(point, zoomed ? zoom : map.getZoom())
}

const GESTURES = ['dragging', 'touchZoom', 'doubleClickZoom', 'scrollWheelZoom', 'boxZoom', 'keyboard']

const draw = ({ tiles, notice, center, zoom, marker, target, mine, spots = [], gestures }) => {
  const options = { minZoom: 9, maxZoom: 18, keepBuffer: 3, attribution: notice }
  if (!last.zoom) L.tileLayer(tiles, options).addTo(map)
  for (const gesture of GESTURES) map[gesture][gestures ? 'enable' : 'disable']()
  look(center, zoom)
  mark('marker', marker, title => pin(title, '#2e6dff'))
  mark('target', target, title => pin(title, '#ff4d2e'))
  mark('mine', mine, me)
  for (let i = 0; i < Math.max(spotCount, spots.length); i++) mark(`spot${i}`, spots[i], () => spot(i + 1))
  spotCount = spots.length
}

window.addEventListener('message', ({ data }) => draw(JSON.parse(data)))
map.on('click', ({ latlng }) => tell({ click: place(latlng) }))
map.on('moveend', () => tell({ moved: place(map.getCenter()) }))
tell({ ready: true })
