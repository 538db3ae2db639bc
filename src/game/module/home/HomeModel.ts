import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { ResourcePath } from '#app/resource/ResourcePath';
import type { ResourceList } from '#app/resource/resourceLists';
import type { Tables } from '#content/table';
import { textures } from '#engine';
import { NpcController } from '#game/module/npc/NpcController';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { ATTRIBUTES } from '#protocol/attributeNames';
import type { AttrType } from '#protocol/enums/AttrType';
import { EnergyState } from '#protocol/enums/EnergyState';
import { ownPlayer } from '#session/ownPlayer';
import { renamePrice, rewardedShares } from '#session/playerConfig';
import { AddAttrInfo } from './AddAttrInfo';
import { secondsOfDay } from './homeConfig';
import { type AttrLevelInfo, attrLevel } from './homeRules';
import { MoodManager } from './MoodManager';
import { energyPerSecond } from './recoveryRules';
import { type StudyPace, studySpeedAt } from './studyRules';

const DEFAULT_HP = 100;
const HEAD_ATLAS = 'swfhead.json';
/** From this stage on the child has something to do at school. */
const FIRST_SCHOOL_STAGE = 2;

/** What other features ask about the home: the study, levels, speeds and prices. Nearly all of it follows from the record. */
export class HomeModel extends BaseModel {
  private study = new AddAttrInfo();

  // ---- study ----

  /** False again once the points are used up, while the server still has to end the study. */
  getIsInStudy(): boolean {
    return this.study.cfg !== null && this.study.remainingTime > 0;
  }

  getAddAttrInfo(): AddAttrInfo {
    return this.study;
  }

  createAddAttrInfo(cfg: Tables['decorate_train_type'], attType: AttrType, remainingTime: number): void {
    this.study = new AddAttrInfo(cfg, attType, remainingTime);
  }

  /** Study speed in percent. */
  getSpeedRate(): number {
    return studySpeedAt(ownPlayer().getServerTimeMs(), this.getStudyPace());
  }

  /** What makes the study that the record names faster or slower. */
  getStudyPace(): StudyPace {
    const item = ConfigManager.getInstance().getDataByType(
      ConfigTable.DECORATE_TRAIN_TYPE,
      'build_id',
      ownPlayer().getLearnId(),
    );
    return {
      teacherEnd: ownPlayer().getLearnBuff(),
      slowDownEnd: ownPlayer().getLearnDebuff(),
      teacher: configValue(4, 'data2'),
      slowDown: configValue(8),
      partners: item ? NpcController.getInstance().getModel().getFetterRate(item.train_type) : 0,
      mood: item ? MoodManager.getInstance().getSpeedRateMood() : 100,
    };
  }

  getIsInSpeedUpTime(): boolean {
    return ownPlayer().getServerTime() < ownPlayer().getLearnBuff();
  }

  getIsInSpeedDownTime(): boolean {
    return ownPlayer().getServerTime() < ownPlayer().getLearnDebuff();
  }

  // ---- attribute levels ----

  getCurAttrInfo(type: AttrType): AttrLevelInfo | undefined {
    return this.getAttrInfoByTypeAndExp(type, ownPlayer().getAttr(type));
  }

  getAttrInfoByTypeAndExp(type: AttrType, exp: number): AttrLevelInfo | undefined {
    const levels = ConfigManager.getInstance().getDataByType(ConfigTable.TRAIN_TYPE, 'type', type, false);
    return levels ? attrLevel(levels, exp) : undefined;
  }

  /** The five levels in one number. */
  getTotalAttr(): number {
    return ATTRIBUTES.reduce((total, type) => total + (this.getCurAttrInfo(type)?.lv ?? 0), 0);
  }

  // ---- energy, cleaning ----

  /** Above `No` the child rests. */
  getIsInRest(): EnergyState {
    return ownPlayer().getEnergyState();
  }

  getIsInAutoClean(): boolean {
    return ownPlayer().getAutoCleanTime() > ownPlayer().getServerTime();
  }

  /** Energy a second while the child is awake. */
  getEnergyRecoverNo(): number {
    return this.energyRate(EnergyState.No);
  }

  getEnergyRecoverNormal(): number {
    return this.energyRate(EnergyState.NormalRecover);
  }

  getEnergyRecoverQuickly(): number {
    return this.energyRate(EnergyState.QukickRecover);
  }

  private energyRate(state: EnergyState): number {
    const config = {
      get: (id: number) => ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, id) ?? undefined,
    };
    return energyPerSecond(state, config, SpecialtyController.getInstance().getModel().getAddEnergyRecover());
  }

  // ---- age ----

  /** A free time robot is left today. */
  getIsFreeRobotTime(): boolean {
    return configValue(70, 'data1', 1) > ownPlayer().getAgeBuffNum();
  }

  /** The price of a paid time robot: a base, and an addition for each one above a number of them. */
  getAgeConSumeCfg(): { nAddCount: number; nBaseCount: number; nUseCount: number } {
    return {
      nAddCount: configValue(133, 'data2'),
      nBaseCount: configValue(103, 'data2'),
      nUseCount: configValue(133, 'data1'),
    };
  }

  /** Seconds that a day of the child's life takes at that age. */
  getAgeSpeed(age: number): number {
    return secondsOfDay(age);
  }

  getAgeHpByAge(age: number): number {
    const row = ConfigManager.getInstance().getDataByType(ConfigTable.AGE_TYPE, 'age', Math.floor(age));
    return row?.hp ?? DEFAULT_HP;
  }

  getSelfAgeHp(): number {
    return this.getAgeHpByAge(ownPlayer().getAge());
  }

  // ---- prices and limits ----

  getshareRewardCfgTimes(): number {
    return rewardedShares();
  }

  /** Flowers to encourage somebody on a notice. */
  getPayFlower(): number {
    return configValue(132);
  }

  getReNamePay(): number {
    return renamePrice();
  }

  /** Minutes of automatic cleaning that one advertisement buys. */
  getAutoCleanTimeCfg(): number {
    return configValue(38, 'data1', 30);
  }

  // ---- pictures ----

  getRoomInfoByStage(stage: number): Tables['room_type'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.ROOM_TYPE, stage);
  }

  /** The heads a player can choose from. */
  getAvatarSkin(): string[] {
    return textures.picturesOf(HEAD_ATLAS).filter((picture) => picture.includes('profile'));
  }

  /** What the room of a stage needs beside the pictures that all stages share; without a stage the child's own. */
  getStageIconRes(stage = 0): ResourceList {
    const shown = stage || ownPlayer().getStage();
    const room = this.getRoomInfoByStage(shown);
    const picture = room && ResourcePath.getImgUrl(room.img, `stage${shown}/bigIcon/`);
    return [
      ...(shown >= FIRST_SCHOOL_STAGE
        ? [
            ResourcePath.getRoomJson(`stage_${shown}.json`, 'school_action/'),
            ResourcePath.getEffectUrl(`school${shown}.ani`),
          ]
        : []),
      // Nothing in it is needed before the shop: the build keeps those pictures in `shopPictures`.
      ResourcePath.getRoomJson(`smallIcon_${shown}.json`, 'smallIcon/'),
      ResourcePath.getRoomJson(`garbage_${shown}.json`, 'smallIcon/'),
      ...(picture ? [picture] : []),
    ];
  }

  clearOldStageRes(stage: number): void {
    if (stage > 0) ResourceLoader.getInstance().clearRes(this.getStageIconRes(stage));
  }
}
