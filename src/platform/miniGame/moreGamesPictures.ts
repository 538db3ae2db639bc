/** For hosts that choose the other games themselves, so that nobody knows their pictures beforehand. */
export const ICON_ARRAY = ['ttgame/s1.png', 'ttgame/s2.png', 'ttgame/s3.png', 'ttgame/s4.png', 'ttgame/s5.png'];
