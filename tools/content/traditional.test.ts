/*
 * Checks quotation marks, words that differ by region, characters with several traditional forms,
 * and markup that must stay as it is. The simplified text names each case.
 */
import { expect, test } from 'vitest';
import { toTraditional } from './traditional';

test.each([
  ['点击“换装”按钮', '點擊「換裝」按鈕'],
  ['咖喱说：“他念‘早’了。”', '咖喱說：「他念『早』了。」'],
  ['看视频，登录账号', '看影片，登入帳號'],
  ['一只猫，只能看', '一隻貓，只能看'],
  ['头发乱了，发现一碗面条', '頭髮亂了，發現一碗麵條'],
  ['周末划船，计划周到', '週末划船，計劃周到'],
  ['以后在家里系鞋带', '以後在家裡繫鞋帶'],
  ['饼干准备好了，准许开吃', '餅乾準備好了，准許開吃'],
  ['橡皮和橡皮泥', '橡皮擦和黏土'],
  ["<img src='home/a.png'></img>{0}个", "<img src='home/a.png'></img>{0}個"],
])('%s', (simplified, traditional) => {
  expect(toTraditional(simplified)).toBe(traditional);
});
