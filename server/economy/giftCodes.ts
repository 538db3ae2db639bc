/** What each gift code brings, as the tables write rewards. */
export const giftCodes: Readonly<Record<string, string>> = {
  WELCOME: '8891:50',
  SUNFLOWER: '8891:100',
  PIGGYBANK: '8888:1000',
};
