import { anchor, layout, list } from '#engine';
import { ItemAvatar } from '#game/module/setting/runtime/ItemAvatar';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, mask, panel, toneButton } from '#ui/kit';

/** The heads that a player can choose from. */
export const AvatarReplaceUI = layout('AvatarReplace', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -367, w: 640, h: 812, title: '选择头像' },
          {
            lstAvatr: list<string, ItemAvatar>({
              x: 42,
              y: 92,
              w: 556,
              h: 560,
              columns: 4,
              gapX: 12,
              gapY: 14,
              clipRoom: 6,
              cell: () => ItemAvatar,
            }),
            btnUse: toneButton({ x: 170, y: 674, w: 300, h: 92, text: '使用' }),
          },
        ),
      },
    ),
    btnClose: closeCross({ x: 308, y: -353 }),
  }),
});
