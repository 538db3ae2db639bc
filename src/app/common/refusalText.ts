import { ExamRefusal, ResultCode, TalentRefusal } from '#protocol/ResultCode';

const texts: Readonly<Partial<Record<number, number>>> = {
  [ResultCode.MoneyNotEnough]: 101600,
  [ResultCode.NumNotEnough]: 806,
  [ResultCode.WorkTimeNotEnough]: 710,
  [ResultCode.GarbageNotFound]: 624,
  [ResultCode.CE_LACK_EN]: 66,
  [ResultCode.CE_LACK_MOOD]: 627,
  [ResultCode.FRIEND_NAME]: 461,
  [ResultCode.FRIEND_NULL]: 462,
  [ResultCode.FRIEND_MAX]: 463,
  [ResultCode.FRIEND_SHIP_MAX]: 464,
  [ResultCode.FRIEND_GIVE_MAX]: 465,
  [ResultCode.FRIEND_GIVE_SHIP]: 466,
  [ResultCode.FRIEND_GET_MAX]: 467,
  [ResultCode.FRIEND_SAME]: 468,
  [ResultCode.FRIEND_NO_MESSAGE]: 469,
  [ResultCode.FRIEND_ADD_SAME]: 470,
  [ResultCode.FRIEND_MAX_OTHER]: 471,
  [ResultCode.OPEN_PACKET_FAIL]: 835,
  [ResultCode.CRASH_FAIL]: 836,
  [ResultCode.REQ_TASK_CASH_MAX]: 839,
  [ResultCode.REQ_TASK_CASH_TIME]: 837,
  [ResultCode.REQ_TASK_CASH_LIMIT]: 838,
  [ExamRefusal.NotHisAge]: 421,
  [ExamRefusal.HasPassed]: 422,
  [ExamRefusal.GateIsShut]: 445,
  [ExamRefusal.KnowsTooLittle]: 446,
  [ExamRefusal.NotSat]: 101610,
  [ExamRefusal.TooEarly]: 101611,
  [ExamRefusal.TooLate]: 101612,
  [TalentRefusal.InTraining]: 101620,
  [TalentRefusal.NotHisAge]: 101621,
  [TalentRefusal.NoHelper]: 101622,
  [TalentRefusal.NoCourse]: 862,
  [TalentRefusal.TooFewPoints]: 865,
  [TalentRefusal.NoCard]: 296,
  [TalentRefusal.FilmsAreOver]: 424,
};
const TRY_AGAIN = 960;

/** The number of the text that tells the player why the server refused. */
export function refusalText(code: number): number {
  return texts[code] ?? TRY_AGAIN;
}
