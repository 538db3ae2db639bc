import { beforeEach, expect, test } from 'vitest';
import {
  Box,
  button,
  component,
  findNode,
  image,
  label,
  layout,
  nodeAt,
  pages,
  scroller,
  stage,
  widget,
} from './index';
import { anchor, box } from './layout';
import { resetEngine } from './testing';

beforeEach(resetEngine);

const CoinUI = widget('Coin', { w: 100, h: 40 }, { txtCount: label({ text: '0' }) });
class Coin extends CoinUI.Base {
  count = 0;
  showCount() {
    this.txtCount.text = String(this.count);
  }
}

const HomeUI = layout('Home', {
  bgMask: image({ tap: true }),
  TOP_LEFT: anchor({ btnMenu: button({}, { icon: image({}) }) }),
  BOTTOM_CENTER: anchor({
    panel: box({ x: 5 }, { btnMenu: button({ x: 1 }), mask: image({}), name: label({}) }),
    viewCoin: component(() => Coin, { x: 20, props: { count: 7 } }),
    vsMain: pages({ selected: 1 }, { item0: box({}), item1: scroller({}, { row: box({}) }) }),
  }),
});

test('a layout gives each named control as a property, nested as on the screen', () => {
  const home = HomeUI.build();
  expect([home.width, home.height, home.label]).toEqual([750, 1334, 'Home']);
  expect(home.BOTTOM_CENTER.panel.btnMenu.x).toBe(1);
  expect(home.BOTTOM_CENTER.vsMain.item0.visible).toBe(false);
  expect(home.BOTTOM_CENTER.vsMain.item1.row.label).toBe('row');
});

test('a name that the control itself uses keeps its node name and gets an underscore as a property', () => {
  const { panel } = HomeUI.build().BOTTOM_CENTER;
  expect(panel.mask_.label).toBe('mask');
  expect(panel.mask).toBeFalsy();
  expect(panel.findByName('mask')).toBe(panel.mask_);
});

test('a component class has the controls of its layout and the properties it was given', () => {
  const coin = HomeUI.build().BOTTOM_CENTER.viewCoin;
  coin.showCount();
  expect([coin.x, coin.width, coin.txtCount.text, coin.label]).toEqual([20, 100, '7', 'viewCoin']);
});

test('paths lead to direct children and to the first node below', () => {
  const home = stage.root.addChild(HomeUI.build());
  expect(nodeAt('Home / TOP_LEFT > icon')).toBe(home.TOP_LEFT.btnMenu.icon);
  expect(nodeAt('Home / BOTTOM_CENTER > btnMenu')).toBe(home.BOTTOM_CENTER.panel.btnMenu);
  expect(nodeAt('Home > btnMenu')).toBe(home.TOP_LEFT.btnMenu);
  expect(nodeAt('vsMain / item1 / row')).toBe(home.BOTTOM_CENTER.vsMain.item1.row);
  expect(findNode('Home / btnMenu')).toBeUndefined();
  expect(() => nodeAt('Home / TOP_LEFT > btnShop')).toThrow('there is no "btnShop" below "TOP_LEFT"');
});

test('destroying a view destroys all that is in it', () => {
  const home = HomeUI.build();
  const { btnMenu } = home.TOP_LEFT;
  home.destroy();
  expect(btnMenu.destroyed && btnMenu.icon.destroyed).toBe(true);
  expect(() => new Box().destroy()).not.toThrow();
});
