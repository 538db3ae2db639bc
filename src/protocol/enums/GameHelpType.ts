/** Which game the help explains. */
export enum GameHelpType {
  LIANLIANKAN = 0,
  SHOP = 1,
  PA = 2,
}
