import { CommonRedUI } from '#ui/skin/common/CommonRedUI';

/** Marks something new or something to claim; its screen shows and hides it. */
export class CommonRed extends CommonRedUI.Base {}
