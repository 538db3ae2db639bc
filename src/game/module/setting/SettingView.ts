/*
 * Shows the player's card and carries out what its buttons offer: head, child's name, signature,
 * sound, gift code, language and binding of an account. initUI wires taps and events, and open
 * draws the whole card from the player, the host's sdk and AudioManager. Later changes come back
 * as events, each of which redraws its own part through the same show methods that open uses. What
 * the host cannot do is hidden, and the panel's size follows from that.
 */
import { isAccountOpen } from '#app/account/isAccountOpen';
import { AudioManager, SoundState } from '#app/audio/AudioManager';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, ease } from '#engine';
import { renameChild } from '#game/module/home/renameChild';
import { childNameOf } from '#game/uicustom/childName';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { SettingUI } from '#ui/skin/setting/SettingUI';

/** Where the knob of the sound switch stands. */
const SOUND_OPEN_POINT = 142;
/**
 * The knob stands further right when the sound is off: 261 against 142.
 */
const SOUND_CLOSE_POINT = 261;
const KNOB_MS = 160;

/** The line with the players' group makes the panel so much longer. */
const GROUP_LINE = 72;

/** The player's card: who he and his child are, and what can be set. */
export class SettingView extends BaseView<typeof SettingUI> {
  constructor(layer: UILayer) {
    super(layer, SettingUI);
    this.setResources(['setting.json']);
  }

  private get sdk() {
    return PlatformManager.getInstance().getSdk();
  }

  private get card() {
    return this.ui.MIDDLE_CENTER.boxPanel.imgBg;
  }

  override initUI(): void {
    super.initUI();
    const { card, sdk } = this;
    const screens = UIManager.getInstance();
    const { btnAuthWx, btnAuthQQ } = this.ui.MIDDLE_CENTER.boxPanel.imgAuth;
    card.txtInput.input.prompt = GameUtil.getDictionaryByKey(TextId.giftCodePrompt);
    // A guest has nothing to fetch from the host, so the button is left out for him.
    card.btnSync.visible = !sdk.isTourist;

    const taps = [
      this.ui.MIDDLE_CENTER.btnClose.onTap(() => screens.close(ScreenId.Setting)),
      card.btnSync.onTap(() => (sdk.selectHead ? screens.open(ScreenId.AvatarReplace) : sdk.auth(null))),
      card.btnChildName.onTap(() => renameChild(TextId.spendFlowersInSettings, TextId.renameChildInSettings)),
      card.btnSign.onTap(() => screens.open(ScreenId.FriendResign)),
      card.boxMusic.btnSound.onTap(() => this.switchSound()),
      card.btnAccount.onTap(() => this.accountCode && sdk.setClipboardData(this.accountCode)),
      card.btnTrans.onTap(() => this.exchange()),
      card.btnqq.onTap(() => sdk.setClipboardData(sdk.qqGroup)),
      card.btnLan.onTap(() => screens.open(ScreenId.LanguageSetting)),
      btnAuthWx.onTap(() => this.bind(() => sdk.bindSocialWeiXin())),
      btnAuthQQ.onTap(() => this.bind(() => sdk.bindSocialQQ())),
    ];
    // Each onTap gives back its own undo, and whileOpen takes it so that the handlers do not
    // outlast the opening.
    for (const undo of taps) this.whileOpen(undo);

    // Only the sound passes a duration: after a switch the knob slides, while open calls showSound
    // without one and the knob stands in place at once.
    const refresh: [EventName, () => void][] = [
      [EventName.SoundStateChange, () => this.showSound(KNOB_MS)],
      [EventName.UpdateSignature, () => this.showSignature()],
      [EventName.AuthSuccess, () => this.showHead()],
      [EventName.UpdateChildName, () => this.showChildName()],
      [EventName.BIND_ACCOUNT, () => this.showBinding()],
    ];
    for (const [event, show] of refresh) this.listen(event, show);

    // The counterpart is hideBanner in close; the two belong together.
    sdk.showBanner();
    sdk.showInterstitialAd();
  }

  override open(): void {
    this.showHead();
    this.showSignature();
    // The label shows the code as getNewName returns it, while btnAccount copies the accountCode
    // itself.
    this.card.labAccount.code.text = StringUtil.getInstance().getNewName(this.accountCode);
    this.showHostLines();
    this.showSound();
    this.showBinding();
    const channel = this.sdk.combine_channel;
    this.ui.TOP_RIGHT.labChannel.text = channel
      ? StringUtil.getInstance().getStringFormatByKey(TextId.channelLabel, channel)
      : '';
  }

  override close(): void {
    this.sdk.hideBanner();
  }

  // ---- what the card says ----

  private showHead(): void {
    this.card.imgHead.skin = ownPlayer().getFace();
    // Where the host knows the player, it sends his picture; otherwise it only asks for a name.
    this.card.btnSync.text = this.sdk.selectHead ? tr('换头像') : tr('换昵称');
    // AuthSuccess leads only to showHead, so the name, which may have changed with the head, is
    // drawn from here.
    this.showChildName();
  }

  private showChildName(): void {
    // With isParents set, the name is the player's and is put into a phrase about his child;
    // otherwise it is shown as it is.
    const { name, isParents } = childNameOf(ownPlayer());
    this.card.labChildName.text = isParents
      ? StringUtil.getInstance().getStringFormatByKey(TextId.childOfPlayer, name)
      : name;
  }

  private showSignature(): void {
    this.card.labSign.text = ownPlayer().getSignature() || GameUtil.getDictionaryByKey(TextId.defaultSignature);
  }

  /** Names the player to others. It leads back to the account only where nobody else could use that. */
  private get accountCode(): string {
    // The fallback keeps a missing openid from becoming the word "undefined", which would pass the
    // check for blanks and be encoded.
    const account = String(UserController.getInstance().getModel().getOpenid() ?? '');
    if (!account.trim()) return '';
    // A character id gets a # in front and an account does not, so 1234 goes in as #1234 and the
    // two kinds stay distinguishable.
    return GameUtil.encryptNormal(isAccountOpen() ? account : `#${ownPlayer().getCharacterId()}`);
  }

  private showHostLines(): void {
    const { card } = this;
    const { canSwitchSound, havePlayerGroup, qqGroup } = this.sdk;
    // Positions are worked out from fixed numbers and not from where the parts stand, so opening
    // again does not push them further. With the group's line, btnLan goes to 722, the card's
    // height to 822 and imgAuth to 475.
    const moved = havePlayerGroup ? GROUP_LINE : 0;
    card.boxMusic.visible = canSwitchSound;
    for (const part of [card.group, card.labqq, card.btnqq]) part.visible = havePlayerGroup;
    card.labqq.code.text = qqGroup;
    card.btnLan.y = 650 + moved;
    card.resize(card.width, 750 + moved);
    this.ui.MIDDLE_CENTER.boxPanel.imgAuth.y = 403 + moved;
  }

  private showSound(ms = 0): void {
    const { boxMusic } = this.card;
    const isOn = AudioManager.getInstance().getSoundState() === SoundState.Open;
    boxMusic.btnSound.track.skin = isOn ? 'setting/on.png' : 'setting/off.png';
    boxMusic.btnSound.wordOn.visible = isOn;
    boxMusic.btnSound.wordOff.visible = !isOn;
    // Nothing waits for the end of the slide; picture and words have changed already.
    void clock.tween(
      boxMusic.imgSoundPos,
      { x: isOn ? SOUND_OPEN_POINT : SOUND_CLOSE_POINT },
      { ms, ease: ease.cubicOut },
    );
  }

  private showBinding(): void {
    const { imgAuth } = this.ui.MIDDLE_CENTER.boxPanel;
    // Binding is offered only to a guest, and BIND_ACCOUNT calls this again, so the box goes once
    // he is no longer one.
    imgAuth.visible = this.sdk.canBindAccount && this.sdk.isTourist;
    imgAuth.btnAuthQQ.visible = !this.sdk.haveRedPacket;
    // With red packets btnAuthQQ is hidden, and btnAuthWx moves from 58 to 195 as the only button
    // left.
    imgAuth.btnAuthWx.x = this.sdk.haveRedPacket ? 195 : 58;
  }

  // ---- what the player does ----

  private switchSound(): void {
    const audio = AudioManager.getInstance();
    if (audio.getSoundState() === SoundState.Close) audio.settingOpenSound();
    else audio.settingCloseSound();
  }

  private exchange(): void {
    const code = this.card.txtInput.text;
    if (code) UserController.getInstance().exchangeCode(code);
    else GameUtil.flyTipsByKey(TextId.enterGiftCode);
  }

  private bind(bindAccount: () => void): void {
    // Asked again at the tap, because the account may have been bound since the box was drawn.
    if (this.sdk.isTourist) bindAccount();
    else GameUtil.flyTipsByKey(TextId.accountAlreadyBound);
  }
}
