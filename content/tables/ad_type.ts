import { AdReason } from '#protocol/enums/AdReason';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    ad_type: AdTypeRow;
  }
}

/** What an advert was watched for, as reports name it. */
export interface AdTypeRow {
  id: AdReason;
  desc: string;
}

export default table('ad_type', [
  { id: AdReason.BuyStudy, desc: '学习道具' },
  { id: AdReason.BuyTeacher, desc: '聘用老师' },
  { id: AdReason.BuyRoom, desc: '房间升级' },
  { id: AdReason.EventCoin, desc: '事件金币' },
  { id: AdReason.OfflineCoin, desc: '离线金币' },
  { id: AdReason.WorkUpgrade, desc: '赚钱升级' },
  { id: AdReason.Restart, desc: '重生' },
  { id: AdReason.BuyOutItem, desc: '购买外出道具' },
  { id: AdReason.OutItemAd, desc: '领取外出道具' },
  { id: AdReason.EnergyQuick, desc: '快速休息' },
  { id: AdReason.ExaminationStart, desc: '开始考试' },
  { id: AdReason.AdditionalReward, desc: '额外奖励' },
  { id: AdReason.Turntable, desc: '幸运转盘' },
  { id: AdReason.Fragment, desc: '拼图碎片' },
  { id: AdReason.AutoTrash, desc: '自动扫垃圾' },
  { id: AdReason.ClothesAd, desc: '服装' },
  { id: AdReason.OutReduce, desc: '缩短外出' },
  { id: AdReason.PetAction, desc: '撸猫道具' },
  { id: AdReason.GameAd, desc: '小游戏次数' },
  { id: AdReason.BuyStar, desc: '小星星' },
  { id: AdReason.FansAd, desc: '同人作品' },
  { id: AdReason.RESTORE, desc: '恢复行动力' },
  { id: AdReason.AgeBuff, desc: '成长加速' },
  { id: AdReason.MallFlower, desc: '商城小红花' },
  { id: AdReason.MallFree, desc: '免费礼包' },
  { id: AdReason.FindCat, desc: '寻找咖喱' },
  { id: AdReason.CreditBorrow, desc: '借金币' },
  { id: AdReason.CreditThaw, desc: '解冻借款' },
  { id: AdReason.CreditBack, desc: '还金币' },
  { id: AdReason.StartCram, desc: '开始上课' },
  { id: AdReason.MonthMoney, desc: '每月零花钱' },
  { id: AdReason.LifeAdd, desc: '人生路线奖励' },
  { id: AdReason.SpecialAdd, desc: '特长奖励' },
  { id: AdReason.OpenRedPacket, desc: '打开利是封' },
]);
