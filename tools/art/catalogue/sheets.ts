import { box, image, label, layout } from '#engine';
import * as kit from '#ui/kit';

const tones = ['honey', 'mint', 'coral', 'violet', 'sky', 'rose', 'leaf', 'grey', 'milk'] as const;

/** The kit as players see it, one screen a sheet. */
export const sheets = {
  buttons: layout('Buttons', {
    ground: kit.surface('paper', { x: 20, y: 20, w: 710, h: 1290 }),
    large: box(
      { x: 50, y: 60 },
      Object.fromEntries(
        tones.map((tone, i) => [
          `large${i}`,
          kit.toneButton({ x: (i % 3) * 222, y: Math.floor(i / 3) * 112, w: 206, h: 92, tone, text: '主要按钮' }),
        ]),
      ),
    ),
    small: box(
      { x: 50, y: 410 },
      Object.fromEntries(
        tones.map((tone, i) => [
          `small${i}`,
          kit.toneButton({ x: (i % 4) * 166, y: Math.floor(i / 4) * 76, w: 150, h: 60, tone, text: '领取' }),
        ]),
      ),
    ),
    advert: kit.toneButton({ x: 50, y: 650, w: 268, h: 92, pays: 'advert', text: '看短片' }),
    spent: kit.toneButton({ x: 340, y: 650, w: 268, h: 92, pays: 'advert', tone: 'grey', text: '不可用' }),
    coin: kit.priceButton({ x: 50, y: 764, pays: 'coin', text: '1200' }),
    flower: kit.priceButton({ x: 250, y: 764, pays: 'flower', text: '60' }),
    dear: kit.priceButton({ x: 450, y: 764, pays: 'coin', tone: 'grey', text: '28000' }),
    done: kit.donePlate({ x: 50, y: 870, text: '使用中' }),
    lacking: label({ ...kit.letters.lacking, x: 470, y: 850, text: '还差 15320' }),
    task: kit.roundButton({ x: 50, y: 960, icon: 'icon/clipboard.png', text: '任务' }),
    sign: kit.roundButton({ x: 166, y: 960, icon: 'icon/spiral-calendar.png', text: '签到', tint: 'sky' }),
    packet: kit.roundButton({ x: 282, y: 960, icon: 'icon/red-envelope.png', text: '红包', tint: 'coral' }),
    cards: kit.roundButton({ x: 398, y: 960, icon: 'icon/crossed-swords.png', text: '未开放', tint: 'grey' }),
    back: kit.backButton({ x: 560, y: 1000 }),
    close: kit.closeCross({ x: 660, y: 1000 }),
    work: kit.homeTile({ x: 60, y: 1140, icon: 'icon-large/toolbox.png', text: '打工' }),
    deco: kit.homeTile({ x: 200, y: 1140, tone: 'violet', icon: 'icon-large/couch-and-lamp.png', text: '装扮' }),
    out: kit.homeTile({ x: 340, y: 1140, tone: 'sky', icon: 'icon-large/school.png', text: '外出' }),
    on: kit.toggle({ x: 500, y: 1150, isOn: true }),
    off: kit.toggle({ x: 610, y: 1150 }),
    music: kit.checkBox({ x: 490, y: 1220, text: '音乐', isOn: true }),
    shake: kit.checkBox({ x: 610, y: 1220, text: '震动' }),
  }),
  dialog: layout('Dialog', {
    room: image({ skin: 'preLoading/rays.png', w: 750, h: 1334 }),
    mask: kit.mask(),
    panel: kit.panel(
      { x: 55, y: 432, w: 640, h: 560, title: '体力不够啦' },
      {
        text: label({
          ...kit.letters.text,
          x: 62,
          y: 72,
          w: 516,
          wrap: true,
          text: '小满今天学得很认真，体力只剩 4 点。看一段短片，马上恢复 30 点，还能再上一节课！',
        }),
        gains: kit.surface('well', { x: 62, y: 252, w: 516, h: 126 }),
        energy: kit.surface('cell', { x: 80, y: 268, w: 222, h: 94 }),
        mood: kit.surface('cellChosen', { x: 342, y: 268, w: 222, h: 94 }),
        no: kit.toneButton({ x: 62, y: 402, w: 224, h: 92, tone: 'mint', text: '先休息' }),
        yes: kit.toneButton({ x: 310, y: 402, w: 268, h: 92, pays: 'advert', text: '看短片' }),
        left: label({ ...kit.letters.detail, size: 22, x: 320, y: 520, anchor: [0.5, 0.5], text: '今天还能看 3 次' }),
      },
    ),
    cross: kit.closeCross({ x: 683, y: 446 }),
    notice: kit.notice({ x: 118, y: 236, text: '明天有画画比赛，记得带彩笔！', dot: true }),
    bubble: kit.bubble({ x: 100, y: 80, w: 330, h: 84, icon: 'icon/light-bulb.png', text: '点我可以换衣服哦' }),
    violet: kit.ribbon({ x: 375, y: 1060, text: '恭喜过关', tone: 'violet' }),
    mint: kit.ribbon({ x: 375, y: 1190, text: '每日任务', tone: 'mint' }),
  }),
  list: layout('List', {
    coins: kit.counter({ x: 24, y: 24, skin: kit.currencySkins.coin, value: '12.68a' }),
    flowers: kit.counter({ x: 24, y: 84, skin: kit.currencySkins.flower, value: 326 }),
    more: kit.counter({ x: 250, y: 24, w: 200, skin: kit.currencySkins.coin, value: 12680, plus: true }),
    paper: kit.sheet({ y: 300, w: 750, h: 1100, title: '装扮' }),
    cross: kit.closeCross({ x: 683, y: 314 }),
    page: kit.surface('sheet', { y: 454, w: 750, h: 1000 }),
    tabs: kit.tabs({
      x: 24,
      y: 384,
      texts: ['房间', '学习', '礼物'],
      icons: ['icon/couch-and-lamp.png', 'icon/books.png', 'icon/wrapped-gift.png'],
    }),
    row: kit.surface(
      'cell',
      { x: 24, y: 486, w: 702, h: 166 },
      {
        icon: kit.pictureWindow({ x: 14, y: 18, w: 124, h: 124, pastel: 'sky', skin: 'icon-large/violin.png' }),
        level: kit.badge({ x: 30, y: 10, text: 'Lv.3', tone: 'sky' }),
        name: label({ ...kit.letters.name, size: 30, x: 160, y: 20, text: '小提琴' }),
        effect: label({ ...kit.letters.detail, x: 160, y: 76, text: '品味经验 +5%' }),
        buy: kit.priceButton({ x: 504, y: 46, pays: 'coin', text: '1200' }),
        dot: kit.redDot({ x: 682, y: 47 }),
      },
    ),
    chosen: kit.surface(
      'cellChosen',
      { x: 24, y: 662, w: 702, h: 166 },
      {
        icon: kit.pictureWindow({ x: 14, y: 18, w: 124, h: 124, pastel: 'rose', skin: 'icon-large/teddy-bear.png' }),
        cover: kit.locked({ x: 14, y: 18, w: 124, h: 124 }),
        owned: kit.ownedMark({ x: 300, y: 80 }),
        count: kit.redDot({ x: 400, y: 47, count: 3 }),
        many: kit.redDot({ x: 460, y: 47, count: '99+' }),
      },
    ),
    pills: kit.tabs({
      x: 25,
      y: 850,
      pills: true,
      selected: 1,
      texts: ['全部', '婴儿', '幼儿', '幼儿园', '小学', '初中', '高中'],
    }),
    bars: box(
      { x: 40, y: 1010 },
      Object.fromEntries(
        (['rose', 'sky', 'honey', 'violet', 'leaf', 'mint'] as const).map((tone, i) => [
          tone,
          kit.bar({
            x: (i % 3) * 230,
            y: Math.floor(i / 3) * 46,
            w: 210,
            h: 28,
            tone,
            value: [0.62, 0.38, 0.8, 0.05, 0.55, 1][i],
          }),
        ]),
      ),
    ),
    energy: kit.bar({ x: 40, y: 1110, w: 440, h: 40, tone: 'honey', value: 0.68, text: '68/100' }),
    name: kit.field({ x: 40, y: 1170, w: 360, h: 72, prompt: '给宝宝起个名字' }),
    wide: kit.pictureWindow({ x: 420, y: 1166, w: 300, h: 130, pastel: 'honey', skin: 'icon-large/trophy.png' }),
    fade: kit.fade({ y: 1286 }),
  }),
  effects: layout(
    'Effects',
    Object.fromEntries(
      (
        [
          'light',
          'explode',
          'puff',
          'shine',
          'glow',
          'coolGlow',
          'sweep',
          'smell',
          'build',
          'dress',
          'like',
          'cheer',
          'spark',
        ] as const
      ).map((name, i) => [
        name,
        kit.effect({ effect: name, loop: true, x: 130 + (i % 3) * 245, y: 140 + Math.floor(i / 3) * 250 }),
      ]),
    ),
  ),
};
