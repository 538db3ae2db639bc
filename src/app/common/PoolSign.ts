/** Names of the object pools. */
export const PoolSign = {
  FlyMoney: 'FlyMoney',
  Card: 'Card',
  AnimationEffect: 'AnimationEffect',
  WorikngCoinImg: 'WorikngCoinImg',
  WorikngCoinEffect: 'WorikngCoinEffect',
  ItemFloat: 'ItemFloat',
  BedFloat: 'BedFloat',
  RoomNormalItem: 'RoomNormalItem',
  RoomTrashItem: 'RoomTrashItem',
  RoomStudyItem: 'RoomStudyItem',
  Condition: 'Condition',
  Garbage: 'Garbage',
  EmergencyItem: 'EmergencyItem',
  EmergencySchoolItem: 'EmergencySchoolItem',
  EmergencyGroupItem: 'EmergencyGroupItem',
  EmergencyYearItem: 'EmergencyYearItem',
  GodItem: 'GodItem',
  BabyGrid: 'BabyGrid',
  BabyRole: 'BabyRole',
  PetCallFloat: 'PetCallFloat',
  FLY_STAR: 'FLY_STAR',
  FLY_ATTR: 'FLY_ATTR',
  SPECIALTY_LIGHT: 'SPECIALTY_LIGHT',
  pNative: 'pNative',
} as const;

export type PoolSign = (typeof PoolSign)[keyof typeof PoolSign];
