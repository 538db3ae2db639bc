import { describe, expect, test } from 'vitest';
import { flowText, type Run } from './textFlow';

// A Chinese character is 10 wide here, a Latin one 5.5.
const look = { size: 10, color: '#000000', bold: false };
const linesOf = (runs: Run[], width?: number) =>
  flowText(runs, width).map((line) => line.pieces.map((piece) => piece.text).join(''));

describe('lines break as Chinese is set', () => {
  test.each([
    {
      name: 'between any two characters',
      text: '恭喜你完成今天的作业',
      width: 50,
      lines: ['恭喜你完成', '今天的作业'],
    },
    { name: 'not inside a word', text: '他看完了一部电影才去睡觉', width: 70, lines: ['他看完了一部', '电影才去睡觉'] },
    {
      name: 'sooner after a mark than in the middle of a clause',
      text: '请带上彩笔、小红花和本子',
      width: 70,
      lines: ['请带上彩笔、', '小红花和本子'],
    },
    {
      name: 'but inside one rather than on a further line',
      text: '他看完了一部电影才去睡觉的呀',
      width: 70,
      lines: ['他看完了一部电', '影才去睡觉的呀'],
    },
    {
      name: 'not before the last character alone',
      text: '你一步顶我一步半，我会数乱的。',
      width: 130,
      lines: ['你一步顶我一步半，我会数', '乱的。'],
    },
    { name: 'not before a closing mark', text: '一二三四五。六', width: 50, lines: ['一二三四', '五。六'] },
    { name: 'not after an opening mark', text: '一二三四（五六）', width: 50, lines: ['一二三四', '（五六）'] },
    { name: 'not inside a number', text: '还有12345天', width: 45, lines: ['还有', '12345天'] },
    { name: 'not inside a time', text: '倒计时00:12:30', width: 50, lines: ['倒计时', '00:12:30'] },
    { name: 'not between a sign and its number', text: '一二三四+20', width: 50, lines: ['一二三四', '+20'] },
    {
      name: 'a space does not start a line of its own',
      text: '你好 恭喜你完成',
      width: 50,
      lines: ['你好 恭喜', '你完成'],
    },
    { name: 'a space at a break disappears', text: '一二三四五 六七', width: 50, lines: ['一二三四五', '六七'] },
    { name: 'a word longer than a line is cut', text: 'abcdefghijklm', width: 50, lines: ['abcdefghi', 'jklm'] },
    { name: 'at line feeds, empty lines included', text: '一\n\n二', width: 50, lines: ['一', '', '二'] },
    { name: 'only at line feeds without a width', text: '一二三四五六七八\n九', lines: ['一二三四五六七八', '九'] },
    { name: 'an empty text has one line', text: '', lines: [''] },
  ])('$name', ({ text, width, lines }) => expect(linesOf([{ text, look }], width)).toEqual(lines));

  test('marks keep to the word before them across a change of colour', () => {
    const red = { ...look, color: '#ff0000' };
    expect(
      linesOf(
        [
          { text: '一二三四', look },
          { text: '五', look: red },
          { text: '！六', look },
        ],
        50,
      ),
    ).toEqual(['一二三四', '五！六']);
  });
});

test('each piece knows its place, and a line is as high as its highest part', () => {
  const big = { ...look, size: 20 };
  const [line] = flowText([
    { text: '一二', look },
    { picture: 'a.png', width: 30, height: 30, look },
    { text: '大', look: big },
  ]);
  expect(line.pieces.map((piece) => piece.x)).toEqual([0, 20, 50]);
  expect(line.width).toBe(70);
  expect(line.above).toBeCloseTo(19.2);
  expect(line.below).toBeCloseTo(11.6);
});
