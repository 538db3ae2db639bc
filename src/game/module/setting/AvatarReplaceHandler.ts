import { Singleton } from '#app/base/Singleton';
import { ownPlayer } from '#session/ownPlayer';

/** Which of the game's heads the player has, and which one is chosen on the screen. Places count from 1; 0 is none. */
export class AvatarReplaceHandler extends Singleton {
  static readonly s_ComAvatar = 'npc/mom_smile.jpg';
  private nCurPos = 0;
  private nSelPos = 0;

  initAvatarHandler(): void {
    this.nCurPos = this.getAvatarPos();
    this.nSelPos = 0;
  }

  setSelect(place: number): void {
    this.nSelPos = place;
  }

  getCurPos(): number {
    return this.nCurPos;
  }

  getSelPos(): number {
    return this.nSelPos;
  }

  /** Only the game's own pictures are numbered; one that came from a host may have any digits in its address. */
  private getAvatarPos(): number {
    const face = ownPlayer().getFace();
    if (face === AvatarReplaceHandler.s_ComAvatar) return 1;
    return Number(/swfhead\/\D*0*([1-9]\d{0,9})/.exec(face)?.[1] ?? 0);
  }
}
