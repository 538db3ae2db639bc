import { KeptNumbers } from '../KeptNumbers';

/** Schools, by their names. */
export default new KeptNumbers('content/numbers/schools.ts', {
  蘑菇屋幼儿园: 1,
  彩虹桥幼儿园: 2,
  云朵上幼儿园: 3,
  梧桐树小学: 4,
  萤火虫小学: 5,
  大鲸鱼小学: 6,
  梧桐树高年级部: 7,
  萤火虫高年级部: 8,
  大鲸鱼高年级部: 9,
  青石桥中学: 10,
  满天星中学: 11,
  北斗星中学: 12,
  青石桥高中: 13,
  满天星高中: 14,
  北斗星高中: 15,
  江边大学: 16,
  云海大学: 17,
  银河大学: 18,
});
