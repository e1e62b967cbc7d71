import { learningBridge } from './learningBridge'

test.each([[['text']], [['text', '*']]])(
  'an article that calls window.postMessage(%j) reaches the client',
  args => {
    const heard: string[] = []
    const window = {
      postMessage: (..._all: string[]) => undefined,
      ReactNativeWebView: {
        // Newer web views take nothing but a list of ports beside the text.
        postMessage(text: string, ...rest: unknown[]) {
          if (rest.length && !Array.isArray(rest[0])) throw new TypeError('Error processing argument')
          heard.push(text)
        },
      },
    }
    new Function('window', learningBridge)(window)
    window.postMessage(...args)
    expect(heard).toEqual(['text'])
  },
)
