/** The contract of each facility of the phone: the phone's file and its `.web` twin both keep it. */
import type { CameraView, CameraViewProps } from 'expo-camera'
import type { ReactNode, Ref, RefObject } from 'react'
import type { TextInputKeyPressEvent, TextStyle, View } from 'react-native'

/** Protected, device-bound storage for secrets. */
export interface Vault {
  read(key: string): Promise<string | null>
  write(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
}

/** Where the platform is reached when no setting names a host. */
export interface Address {
  origin: string
  /** Endpoint of the long-push socket. */
  push: string
  /** Host of the platform's web pages. */
  pages: string
}

/** Where the phone is. */
export interface Locator {
  /** Asks for the exact position; false when the user refuses it. */
  allowed(): Promise<boolean>
  /** Rejects when there is no position. */
  position(): Promise<{ longitude: number; latitude: number }>
}

/** An app or a page that can lead the way to a place. */
export interface MapApp {
  title: string
  /** An address with the places {lng}, {lat} and {name}. */
  url: string
}

export interface MapApps {
  /** Finds the map apps that are installed. */
  find(): Promise<MapApp[]>
}

/** A text that a web page sent to the client. */
export interface PageMessage {
  text: string
  /** Scheme and host of its sender; given HTML text has none that counts. */
  origin: string
}

export interface WebPageHandle {
  /** Sends a text to the page, which receives it as a message event. */
  send(text: string): void
}

/** A frame for web content. It shows whatever it is given: the caller decides what may be opened. */
export interface WebPageProps {
  /** Wins over `url`. It runs without the client's origin. */
  html?: string
  url?: string
  /** Asked before the page leads elsewhere. In a browser the frame leads nowhere but to pages. */
  mayOpen?: (url: string) => boolean
  /** Runs in the page when it has loaded. A browser lets nobody into the pages of others. */
  script?: string
  onMessage?: (message: PageMessage) => void
  /** Asks the page's server for a fresh copy. A browser's frame sends no headers. */
  noCache?: boolean
  /** A browser's frame does not tell when a load starts. */
  onLoadStart?: () => void
  onLoadEnd?: () => void
  /** Takes the function that loads the page again. */
  renderError?: (reload: () => void) => ReactNode
  ref?: Ref<WebPageHandle>
}

/** What the user can be asked to permit. Choosing from the album needs nothing: the system's own picker opens. */
export type Permission = 'album' | 'camera' | 'microphone' | 'contacts' | 'writeContacts'

export interface Permissions {
  /** Asks in one request for what this version of the system needs; answers the refused ones. The
   * system shows `rationale` to somebody who has refused before. */
  ask(wanted: Permission[], rationale?: { title: string; message: string }): Promise<Permission[]>
  /** Whether there is a camera that may be used now. The phone does not ask the user. */
  mayUseCamera(): Promise<boolean>
  /** Opens the page on which the user can grant what he refused. */
  openSettings(): void
}

/** A file of the phone that the user chose or took. */
export interface PickedMedia {
  uri: string
  /** Pixels. */
  width: number
  height: number
  /** Bytes. */
  size?: number
  /** Milliseconds; videos only. */
  duration?: number
  /** The size of the chosen picture, where `width` and `height` are those of a cut from it. */
  uncut?: { width: number; height: number }
}

export interface PickOrder {
  kinds: ('images' | 'videos')[]
  count: number
  /** Frame in pixels into which pictures are cut. */
  frame?: { width: number; height: number }
  /** The user cuts a single picture as he likes. A browser has no cropper, and answers the whole picture. */
  cropsFreely?: boolean
  /** Percent; 100 leaves pictures as they are. */
  quality: number
  /** Longest recording in seconds. */
  longest?: number
  /**
   * Called once the user has chosen: to cut and pack large pictures takes a moment more. On a phone, where the picker
   * covers the screen, it is called as that opens.
   */
  onChosen?: () => void
}

/** Both answer null when the user leaves without a choice. */
export interface Pictures {
  choose(order: PickOrder): Promise<PickedMedia[] | null>
  take(order: PickOrder): Promise<PickedMedia[] | null>
}

/**
 * What the phone's own camera takes for the client lies in the client's cache, where the user does not find it. A
 * browser's pictures and videos are files of his own.
 */
export interface Taken {
  /** Whether the phone has room for a film. One that does not fit is lost once it has been taken. */
  fitsFilm(): boolean
  /** Adds a photo of the camera to the album, for one that could not be uploaded. Does nothing with other files. */
  keep(uri: string): Promise<void>
  /** Adds to the album what was taken while Android ended the client. Answers whether there was something. */
  rescue(): Promise<boolean>
  /** Deletes the copies of pictures and films that have lain in the phone's cache for a week. */
  tidy(): void
}

/**
 * Takes a photo with the camera view, and answers the file. The quality is in percent. With a frame on the screen the
 * photo stands as that does, otherwise as the phone is held.
 */
export type CapturedFile = (camera: CameraView, quality: number, isFramed: boolean) => Promise<string>

/** The phone's album of pictures and videos. */
export interface Album {
  save(uri: string, name: string): Promise<void>
  /** An address that shows the newest video as a picture; null without one. Rejects when the album is closed. */
  newestVideo(): Promise<string | null>
}

/** Files that the app keeps in folders of its own. */
export interface Files {
  /** Answers the HTTP status; the file counts only with 200. Rejects when nothing comes. */
  download(address: string, folder: string, name: string): Promise<{ status: number; uri: string }>
  /** Address of a downloaded file, or "" when it is not here. */
  find(folder: string, name: string): string
  /** Makes a folder, with those above it. */
  mkdir(folder: string): void
  /** Writes a text into a file, in place of a former one, and answers its address. */
  createFile(folder: string, name: string, text: string): string
  /** Copies a local file, and answers the address of the copy. */
  cp(uri: string, folder: string, name: string): Promise<string>
  /** Deletes a file, if it is there. */
  unlink(folder: string, name: string): void
  /** Deletes a file that was made for a moment, such as the picture of a view. */
  discard(uri: string): void
  /** Moves a file out of the cache, until `forget` deletes it. Answers where it lies. */
  keep(uri: string): Promise<string>
  /** Deletes a file that `keep` has moved, or all of them. Other files stay, and answer false. */
  forget(uri?: string): boolean
  /** Bytes. */
  size(uri: string): Promise<number>
  /** The content as base64. */
  read(uri: string): Promise<string>
  /** Deletes everything that can be fetched again. */
  clear(): Promise<void>
  /** Gives a downloaded document to the user, who decides where it goes. */
  handOver(uri: string, name: string): Promise<void>
}

export interface Sending {
  verb: 'PUT' | 'POST'
  headers: Record<string, string>
  onProgress?: (sent: number, total: number) => void
  /** Ends the request. */
  signal?: AbortSignal
}

/** Sends a file as the body of a request. Rejects when no answer comes, or when `signal` has ended it. */
export type SendFile = (
  uri: string,
  address: string,
  sending: Sending,
) => Promise<{ status: number; body: string }>

/**
 * Follows a finger or a mouse that pulls a scrolled area down past its top: `pull` gets the distance,
 * `release` ends it. Answers the function that stops watching.
 */
export type WatchPull = (area: unknown, on: { pull(distance: number): void; release(): void }) => () => void

export interface Orientation {
  /** Answers false where the screen does not turn: the caller then turns what it shows. */
  landscape(): Promise<boolean>
  portrait(): Promise<void>
}

/** Opens the phone's dialler (`tel:`) or its text messages (`sms:`); answers false where there is none. */
export type OpenApp = (address: string) => Promise<boolean>

export interface CaptureOrder {
  format: 'png' | 'jpg'
  /** From 0 to 1. */
  quality: number
  /** Pixels; the view's own size by default. */
  width?: number
  height?: number
}

/** Takes a picture of a view, also of one that lies outside the screen. Rejects when it cannot be taken. */
export type Capture = (view: RefObject<View | null>, order: CaptureOrder) => Promise<string>

/** What a ref to the kit's `CapturedView` holds: only its picture can be taken. */
export interface Capturable {
  /** Waits for the pictures in the view, and answers the file. Rejects when it cannot be taken. */
  capture(order: CaptureOrder): Promise<string>
}

/** A code that a camera or a picture shows. */
export interface ScannedCode {
  data: string
  /** `QR_CODE`, or the kind of a bar code. */
  type: string
}

/** The camera of `expo-camera`, which fills its parent. */
export type PhoneCameraProps = CameraViewProps & { ref?: Ref<CameraView> }

/** A camera that reads codes, over and over while one is in view. */
export interface CodeCameraProps {
  torch: boolean
  onCode: (code: ScannedCode) => void
  /** There is no camera, or it may not be used. */
  onUnavailable: () => void
}

export interface VideoCameraHandle {
  /** Records until `stop`, the time is up, or the view goes; answers the file. Rejects when the capture fails. */
  record(longestSeconds: number): Promise<string>
  stop(): void
}

/** A camera that films with sound. It holds camera and microphone for as long as it is mounted. */
export interface VideoCameraProps {
  facing: 'back' | 'front'
  torch: boolean
  onReady: () => void
  /** There is no camera, or it may not be used. */
  onUnavailable: () => void
  ref?: Ref<VideoCameraHandle>
}

export interface VideoListHandle {
  addSource(url: string, key: string): void
  /** Plays the video of this key from its start. An unknown key stops the former video. */
  moveTo(key: string): void
  pause(): void
  resume(): void
}

/** One player for many videos, each of which repeats. */
export interface VideoListProps {
  style: { width: number; height: number }
  /** The video that plays first. */
  prepareAsyncParams: { type: 'url'; url: string }
  /** Both times are milliseconds. */
  onPlayingCallback?: (event: { nativeEvent: { currentTime: number; buffered: number } }) => void
  /** The present video has something to show. May be told more than once. */
  onFirstFrame?: () => void
  /** The phone or the browser has stopped the video, or did not let it start. */
  onInterrupted?: () => void
  ref?: Ref<VideoListHandle>
}

/** Reads the code in a picture; null when there is none. */
export type ReadCode = (uri: string) => Promise<ScannedCode | null>

/**
 * Says that the present touch has acted by itself. No click follows it then, which in a browser would press whatever
 * the touch has opened or uncovered. For all that acts on a touch without a `Press`.
 */
export type SpendTouch = () => void

export interface Music {
  pause(): void
  resume(): void
  /** Stops the music for good. */
  release(): void
}

/** Plays a sound file in an endless loop, as soon as it has loaded. */
export type PlayMusic = (address: string) => Music

export interface PhoneContact {
  id?: string
  displayName?: string
  familyName?: string
  middleName?: string
  givenName?: string
  company?: string
  phoneNumbers: { label: string; number: string }[]
  emailAddresses?: { label: string; email: string }[]
}

/** The phone's contacts. Every operation rejects when the phone refuses it. */
export interface ContactBook {
  mayRead(): Promise<boolean>
  getAll(): Promise<PhoneContact[]>
  add(contact: PhoneContact): Promise<void>
  /** Adds the last of the numbers to the contact with this `id`. */
  update(contact: PhoneContact): Promise<void>
  /** Opens the phone's own form, filled in; resolves when it closes. */
  openForm(contact: PhoneContact): Promise<void>
}

/** A browser plays sound only after the page has been tapped. */
export interface SoundGate {
  needsTap: boolean
  /** Answers the function that stops waiting. */
  onNextTap(handler: () => void): () => void
}

/** The `ref` of a view that follows the finger sideways by itself. */
export type OwnSideSwipes = (view: View | null) => void

/** The `ref` of a view that a finger swipes up and down, for the wheel of a mouse to do the same. */
export type WheelSwipe = (view: View | null) => void

/** What typing means where the client runs. */
export interface TypingKeyboard {
  /** Whether the keys lie on a desk, as those of a laptop, and not on the screen. */
  isOnDesk(): boolean
  /** Whether this key sends the text of a chat; elsewhere Enter adds a line. */
  isSendKey(event: TextInputKeyPressEvent): boolean
  /** Props of a button whose press leaves the focus in the field. */
  keepsFocus: { onMouseDown?: (event: { preventDefault(): void }) => void }
  /**
   * Judges a typed text, at once or when the letters that an input method holds have become characters. Only the
   * last `work` of one composition runs.
   */
  whenComposed(work: () => void): void
  /** Gives a field the focus and the keyboard, also when it has the focus already. */
  open(field: { focus(): void; blur(): void } | null): void
  /** Milliseconds after which the window of a new dialog takes a keyboard. With 0 `autoFocus` opens it there too. */
  dialogDelay: number
  /**
   * Whether a page does not scroll under a finger that begins on a field of one line with its text in the middle or at
   * the right. Android takes the line for endless, and each swipe for a scroll of the text.
   */
  takesSwipes: boolean
}

/** What the platform needs in the style of a text of this weight, over all other styles. A hook. */
export type NativeTextStyle = (weight: TextStyle['fontWeight']) => TextStyle | null

/** Whether the system lets the client post notifications. */
export interface NotificationState {
  /** Undefined where the client cannot find out. */
  isAllowed(): Promise<boolean | undefined>
  /** Leads the user to where he can change it; resolves when he is back. */
  change(): Promise<void>
}
