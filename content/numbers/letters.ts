import { KeptNumbers } from '../KeptNumbers';

/** Letters from the family, by their titles. */
export default new KeptNumbers('content/numbers/letters.ts', {
  欢迎来到我们家: 1,
  '谁看见另一只袜子？': 2,
  爸爸正在写: 3,
});
