import { LanguageCode, LanguagePath } from '#app/language/LanguagePath';

/** What the page can say before any text has been loaded. */
const sayings = {
  offline: {
    simplified: '网络好像走神了，正在重新加载……\n点一下屏幕，马上再试',
    traditional: '網路好像走神了，正在重新載入……\n點一下螢幕，馬上再試',
  },
  stopped: {
    simplified: '游戏没能打开。\n点一下屏幕，重新开始',
    traditional: '遊戲沒能打開。\n點一下螢幕，重新開始',
  },
  noHost: {
    simplified: '这个地址打不开游戏，\n请从游戏的正式入口进来',
    traditional: '這個網址打不開遊戲，\n請從遊戲的正式入口進來',
  },
};

const mark = () => globalThis.document?.getElementById('start');

/** The page's own loading mark, which stands before the stage has anything to show. */
export const startNotice = {
  show(text = ''): void {
    const line = mark()?.querySelector('p');
    if (line) line.textContent = text;
    mark()?.classList.remove('gone');
  },

  say(saying: keyof typeof sayings): void {
    const { simplified, traditional } = sayings[saying];
    this.show(LanguagePath.lan === LanguageCode.lan_cn ? simplified : traditional);
  },

  hide(): void {
    mark()?.classList.add('gone');
  },
};
