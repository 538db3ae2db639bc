import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { chance } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import type { Candidate } from '#protocol/routes/friendHandler';
import { ownPlayer } from '#session/ownPlayer';
import { FriendAddUI } from '#ui/skin/friend/FriendAddUI';
import { FriendController } from './FriendController';

const SHOWN = 6;

/** Finds a player by his number, and greets those who live near. */
export class FriendAddView extends BaseView<typeof FriendAddUI> {
  constructor(layer: UILayer) {
    super(layer, FriendAddUI);
  }

  private get panel() {
    return this.ui.MIDDLE_CENTER.boxPanel;
  }

  private get ownId(): number {
    return ownPlayer().getCharacterId();
  }

  override initUI(): void {
    super.initUI();
    const { search, near, btnClose } = this.panel;
    search.inputId.input.prompt = GameUtil.getDictionaryByKey(TextId.accountPrompt);
    search.own.dic1.text = GameUtil.getDictionaryByKey(TextId.myAccount);
    near.list.render = (cell, candidate) => cell.setItemInfo(candidate);
    this.closeBy(btnClose);
    this.whileOpen(search.btnFind.onTap(() => this.find()));
    this.whileOpen(
      search.btnPast.onTap(() => PlatformManager.getInstance().getSdk().setClipboardData(String(this.ownId))),
    );
    this.listen(EventName.FRIEND_FIND_USER, (found?: Candidate) => this.showFound(found));
  }

  override open(): void {
    this.ui.ani1.stop(0);
    this.panel.search.btnFind.disabled = false;
    this.panel.search.own.lblId.value = this.ownId;
    const strangers = [...FriendController.getInstance().getModel().getRecommend()];
    const drawn: Candidate[] = [];
    while (strangers.length > 0 && drawn.length < SHOWN) {
      drawn.push(...strangers.splice(Math.floor(chance() * strangers.length), 1));
    }
    this.panel.near.list.items = drawn;
  }

  private find(): void {
    const { inputId, btnFind } = this.panel.search;
    // Without a number at its beginning nobody is found.
    const id = Number.parseInt(inputId.text, 10) || 0;
    if (!inputId.text) {
      GameUtil.flyTipsByKey(TextId.enterAccount);
    } else if (id === this.ownId) {
      GameUtil.flyTipsByKey(TextId.cannotSearchYourself);
    } else {
      btnFind.disabled = true;
      FriendController.getInstance().findUser(id);
    }
  }

  private showFound(found?: Candidate): void {
    const { btnFind, pFind } = this.panel.search;
    btnFind.disabled = false;
    if (!found) return;
    pFind.setItemInfo(found);
    this.ui.ani1.play();
  }
}
