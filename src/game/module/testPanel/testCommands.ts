import { GameUtil } from '#app/common/GameUtil';
import { type Language, LanguageCode, LanguagePath } from '#app/language/LanguagePath';
import { TextId } from '#app/language/TextId';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { CramController } from '#game/module/cram/CramController';
import { HomeController } from '#game/module/home/HomeController';
import { OutController } from '#game/module/out/OutController';
import { MAX_STAGE } from '#protocol/constants';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';

/**
 * The test panel's command line:
 * - `item 8888 500` gives goods of a kind, `item 8907 1 10003` one of them by its id; negative numbers take away
 * - `stage 4` begins another stage of life
 * - `lan cn` restarts the game in another language
 */
export function runTestCommand(line: string): void {
  const [command, ...words] = line.split(' ');
  const [first = 0, second = 0, third = 0] = words.map((word) => Number.parseInt(word, 10) || 0);
  if (command === 'item' && second) UserController.getInstance().reqAddItem(first, second, third);
  else if (command === 'stage') changeStage(first);
  else if (command === 'lan' && words[0]) changeLan(words[0]);
}

function changeStage(stage: number): void {
  const refusal = stageRefusal(stage);
  if (refusal) GameUtil.flyTipsByKey(refusal);
  else UserController.getInstance().stageChange(stage);
}

/** Why the child can't change to a stage now. */
function stageRefusal(stage: number): TextId | undefined {
  if (stage === ownPlayer().getStage()) return TextId.isInThatStageAlready;
  if (stage < 1 || stage > MAX_STAGE) return TextId.noSuchStage;
  if (HomeController.getInstance().getModel().getIsInStudy()) return TextId.isStudying;
  if (OutController.getInstance().getModel().getIsInOut()) return TextId.isOut;
  return CramController.getInstance().getModel().getIsInCram() ? TextId.isInClass : undefined;
}

function changeLan(code: string): void {
  if (code === LanguagePath.lan) {
    GameUtil.flyTips('repeat!');
    return;
  }
  const isKnown = Object.values(LanguageCode).includes(code as Language);
  LocalStorageManager.getInstance().setData(StorageKey.LANGUAGE_TYPE, isKnown ? code : LanguageCode.lan_cht);
  location.reload();
}
