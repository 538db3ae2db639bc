import { type Handler, isCount, refuse } from '../../handler';
import { newStage } from '../../player/newRecord';
import { isBusy } from '../../state/busy';
import { roomOf } from '../../state/room';
import { endStudy } from '../../state/study';

export const reqRoomData: Handler<'game.roomHandler.reqRoomData'> = (_body, context) => {
  const { player } = context;
  // The client asks for the end of a study that it sees end; this one has ended while nobody was looking.
  if (player.record.learn_id) endStudy(context);
  const { learn_exp, learn_time, learn_id, morality, wisdom, physical, taste, labour } = player.record;
  return {
    data: roomOf(player),
    user_data: { learn_exp, learn_time, learn_id, morality, wisdom, physical, taste, labour },
  };
};

/** A client that belongs to another version would have to load anew; the one we serve always fits. */
export const sysVersion: Handler<'game.roomHandler.sysVersion'> = () => ({ flag: 1 });

/** Test panel: the child stands at the beginning of another stage. */
export const stageChange: Handler<'game.roomHandler.stageChange'> = ({ stage }, context) => {
  const { player, tables, seconds, isTesting } = context;
  const firstYear = tables.age_type.find((row) => row.stage_id === stage);
  if (!isTesting || !isCount(stage) || !firstYear || isBusy(player.record)) return refuse();
  Object.assign(player.record, { ...newStage, stage, exp: firstYear.exp, if_change: 0, add_time: seconds });
  return {};
};
