import { SpecialtyId } from '#protocol/enums/SpecialtyId';

/** Something the child can be trained in, what it is good for, and where it may lead. */
export interface Talent {
  id: SpecialtyId;
  /** Stage from which it can be trained. */
  stage: number;
  name: string;
  /** {0} is its strength. */
  effect: string;
  /** Strength that each level adds. */
  step: number;
  /** Jobs it leads to and how strongly: "8:3_17:2". */
  jobs: string;
}

export const talents: readonly Talent[] = [
  talent(SpecialtyId.TeacherTime, 1, '朗诵', '聘用老师的时间延长{0}%', 5, '8:3_17:2'),
  talent(SpecialtyId.EnergyAdd, 1, '游泳', '休息时精力恢复加快{0}%', 3, '3:3_4:2'),
  talent(SpecialtyId.EnergyMax, 1, '长跑', '精力值上限增加{0}点', 3, '3:4_9:2'),
  talent(SpecialtyId.StudyWisdomMoney, 1, '拼音', '智育道具便宜{0}%', 2, '6:3_5:2'),
  talent(SpecialtyId.StudyPhysicalMoney, 1, '体操', '体育道具便宜{0}%', 2, '3:3_4:3'),
  talent(SpecialtyId.StudyTasteMoney, 1, '涂鸦', '美育道具便宜{0}%', 2, '1:3_10:3'),
  talent(SpecialtyId.StudyLabourMoney, 2, '手工', '劳动道具便宜{0}%', 2, '21:3_11:2'),
  talent(SpecialtyId.StudyMoralityMoney, 2, '礼仪', '德育道具便宜{0}%', 2, '8:4'),
  talent(SpecialtyId.StudyWisdomTime, 2, '珠心算', '智育学习时间缩短{0}%', 1, '12:3_13:3'),
  talent(SpecialtyId.StudyPhysicalTime, 2, '轮滑', '体育学习时间缩短{0}%', 1, '20:3_3:2'),
  talent(SpecialtyId.StudyTasteTime, 2, '唱歌', '美育学习时间缩短{0}%', 1, '7:3_19:4'),
  talent(SpecialtyId.MoodRecover, 2, '太极', '外出时心情恢复加快{0}%', 3, '4:3_19:2'),
  talent(SpecialtyId.LLK, 3, '记忆术', '消除头像的奖励增加{0}%', 3, '13:3_14:2'),
  talent(SpecialtyId.StudyMoralityTime, 3, '讲故事', '德育学习时间缩短{0}%', 1, '5:4_6:3'),
  talent(SpecialtyId.StudyLabourTime, 3, '烘焙', '劳动学习时间缩短{0}%', 1, '18:4'),
  talent(SpecialtyId.MoodMax, 3, '口琴', '心情值上限增加{0}点', 3, '7:4_19:2'),
  talent(SpecialtyId.GarbageItem, 3, '整理术', '扫地捡到道具的机会增加{0}%', 2, '16:2_12:2'),
  talent(SpecialtyId.CoinRain, 4, '跳舞', '接金币的奖励增加{0}%', 3, '19:4_17:2'),
  talent(SpecialtyId.OutTime, 4, '骑车', '外出时间缩短{0}%', 1, '20:4_21:2'),
  talent(SpecialtyId.OutPhoto, 4, '摄影', '外出拍到照片的机会增加{0}%', 2, '2:4'),
  talent(SpecialtyId.PkTimes, 4, '篮球', '每天可以多挑战{0}次', 1, '9:4_3:2'),
  talent(SpecialtyId.AgeSpeed, 5, '种菜', '成长加速再快{0}%', 1, '16:4'),
  talent(SpecialtyId.FriendValue, 5, '书信', '每天收到的友情值上限增加{0}%', 5, '6:4_8:2'),
  talent(SpecialtyId.CramTime, 5, '速读', '补课时喝果汁多得{0}点经验值', 2, '13:4_5:2'),
  talent(SpecialtyId.MonthMoney, 6, '记账', '每月零花钱增加{0}%', 5, '12:4'),
  talent(SpecialtyId.MainTaskMoney, 6, '木工', '主线任务的金币增加{0}%', 3, '11:4_21:2'),
  talent(SpecialtyId.OfflineMoney, 6, '编程', '离线金币增加{0}%', 2, '14:4_13:2'),
  talent(SpecialtyId.CreditCardMoney, 7, '理财', '可以多借{0}%的金币', 1, '12:4_8:2'),
  talent(SpecialtyId.GarbageMoney, 7, '观星', '扫地捡到的金币增加{0}%', 5, '15:4'),
];

function talent(id: SpecialtyId, stage: number, name: string, effect: string, step: number, jobs: string): Talent {
  return { id, stage, name, effect, step, jobs };
}
