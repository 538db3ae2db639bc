import { type Text, TextureSource } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { clock, Digits, engineHooks, Label, RichText, stage } from './index';
import { readMarkup } from './richMarkup';
import { resetEngine } from './testing';

beforeEach(resetEngine);

const base = { size: 20, color: '#000000', bold: false };

describe('marked-up text', () => {
  const read = (html: string) => readMarkup(html, base).map((run) => ('text' in run ? run.text : run.picture));

  test.each([
    { name: 'plain text stays as it is', html: '3 < 5 && 7 > 6', runs: ['3 ', '< 5 && 7 > 6'] },
    { name: 'breaks in every spelling', html: '一<br/>二<br>三', runs: ['一', '\n', '二', '\n', '三'] },
    { name: 'entities', html: '&nbsp;&lt;b&gt;&amp;&unknown;', runs: ['\u00a0<b>&&unknown;'] },
    { name: 'unknown tags count for nothing', html: '<div><u>一</u></div>二', runs: ['一', '二'] },
    { name: 'a tag cut off while it is typed is not shown', html: "一<span color='#ff", runs: ['一'] },
    { name: 'nor is its first sign', html: '一<', runs: ['一'] },
    {
      name: 'a picture with its closing tag',
      html: "<img src='home/a.png' style='width:30px; height:20px'></img>",
      runs: ['home/a.png'],
    },
  ])('$name', ({ html, runs }) => expect(read(html)).toEqual(runs));

  test('looks nest, and an open one ends with the text', () => {
    const html = "一<span style='color:#f00;fontSize:30'>二<b>三</b></span>四<span color='#00ff00'>五";
    expect(readMarkup(html, base).map(({ look }) => [look.color, look.size, look.bold])).toEqual([
      ['#000000', 20, false],
      ['#f00', 30, false],
      ['#f00', 30, true],
      ['#000000', 20, false],
      ['#00ff00', 20, false],
    ]);
  });

  test('a colour is shown as the game wishes', () => {
    engineHooks.color = (named) => (named === 'red' ? '#C0334B' : named);
    expect(readMarkup("<span color='red'>一</span>", base)[0].look.color).toBe('#C0334B');
  });

  test('pictures have the size they name, else that of the text', () => {
    const runs = readMarkup("<img src='a.png' style='width:35px; height:30px'/><img src='b.png'>", base);
    expect(runs).toMatchObject([
      { width: 35, height: 30 },
      { width: 25, height: 25 },
    ]);
  });
});

test('a rich text knows its size at once, and typing it moves nothing', () => {
  const text = new RichText({
    size: 20,
    w: 100,
    wrap: true,
    leading: 6,
    html: "恭喜<span color='#f00'>小红</span>完成<img src='a.png'/>",
  });
  expect([text.contentWidth, text.length]).toEqual([80, 7]);
  expect(text.contentHeight).toBeCloseTo(24 + 6 + 25, 0);
  const places = text.children.map((child) => [child.x, child.y]);
  text.showFirst(3);
  expect(text.children.map((child) => child.visible)).toEqual([true, true, false, false]);
  text.showFirst(7);
  expect(text.children.map((child) => [child.x, child.y])).toEqual(places);
});

describe('a label', () => {
  test('has the size of its text where none is given', () => {
    const label = new Label({ text: '你好', size: 20 });
    expect([label.width, label.height]).toEqual([40, 24]);
    label.text = '你好\n小朋友';
    expect([label.textWidth, label.textHeight, label.width]).toEqual([60, 48, 60]);
  });

  test('breaks at its width, or makes its letters smaller', () => {
    expect(new Label({ text: '恭喜你完成任务', size: 20, w: 100, wrap: true }).textHeight).toBe(48);
    const small = new Label({ text: '恭喜你完成任务', size: 20, w: 100, shrink: true });
    expect(small.textWidth).toBe(98);
    expect(small.size).toBe(20);
  });

  test('that is written letter by letter has each on the line where it stays', () => {
    const label = new Label({ size: 20, w: 140, wrap: true });
    const [written] = label.children as [Text];
    const whole = '请带上彩笔、小红花和本子 再出门';
    const shown = Array.from(whole, (_, i) => {
      label.begin(whole, i + 1);
      return written.text.trimEnd();
    });
    expect(shown.at(-1)).toBe('请带上彩笔、\n小红花和本子\n再出门');
    expect(shown.filter((begun) => !shown.at(-1)!.startsWith(begun))).toEqual([]);
    expect(label.text).toBe(whole);
  });

  test('shows what a layout says in the language of the player', () => {
    engineHooks.text = (text) => text.replace('设', '設');
    expect(new Label({ text: '设置' }).text).toBe('設置');
  });
});

test('digits change without making new nodes', () => {
  const digits = new Digits({ value: 12_345, size: 20, w: 100, align: 'right' });
  stage.root.addChild(digits);
  const nodes = digits.children.length;
  digits.value = '99a';
  expect([digits.children.length, digits.children.filter((child) => child.visible).length]).toEqual([nodes, 3]);
  expect(digits.textWidth).toBeCloseTo(33);
});

test('a number that changes while a game runs sends no letters to the graphics card', () => {
  const digits = new Digits({ value: 1, size: 23 });
  clock.tick(16);
  const send = vi.spyOn(TextureSource.prototype, 'update');
  digits.value = 9_876_543_210;
  clock.tick(16);
  expect(send).not.toHaveBeenCalled();
  digits.value = 'x2';
  clock.tick(16);
  expect(send).toHaveBeenCalledOnce();
});
