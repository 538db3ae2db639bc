import type { ShareCard } from '../shareCards';
import { hostSettings } from './hostSettings';

/** Each with the number of its template among those that the deployment has registered. */
const titles: readonly [template: number, title: string][] = [
  [0, '在线调教熊孩子'],
  [1, '快来养娃吧。'],
  [2, '提前感受带娃的乐（ku）趣（bi）！'],
  [0, '在线教育熊孩子'],
  [3, '新手爸妈求助……'],
  [4, '家长一夜之间突然学会带娃。'],
  [5, '教你如何打败别人家的小孩。'],
  [6, '快来带娃吧~'],
  [7, '囧爸囧妈的育儿手册。'],
];

/** This host makes the pictures of shared cards from templates. */
export const ttCards = (): readonly ShareCard[] =>
  titles.map(([template, title]) => ({
    title,
    url: '',
    templateId: hostSettings.tt.cards[template],
  }));
