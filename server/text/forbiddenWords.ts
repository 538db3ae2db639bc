/** Words that don't belong in a name or a message to other players, in both scripts. */
const WORDS = [
  ...['混蛋', '王八蛋', '笨蛋', '傻瓜', '白痴', '白癡', '滚开', '滾開', '去死', '他妈', '他媽', '变态', '變態'],
  ...['色情', '赌博', '賭博', '毒品', '代练', '代練', '外挂', '外掛'],
  ...['fuck', 'shit', 'bitch', 'idiot'],
];

/** Spaces and signs between the letters don't hide a word. */
export function hasForbiddenWord(text: string): boolean {
  const letters = text.toLowerCase().replace(/[^\p{L}]/gu, '');
  return WORDS.some((word) => letters.includes(word));
}
