import { brideOf, isGrownUp, offeredJobs } from '#game/module/ending/endingRules';
import type { EndingRecord } from '#protocol/routes/finalHandler';
import { type Context, type Handler, refuse } from '../handler';
import { endingState } from '../state/ending';
import { takeWeddingPhoto } from '../state/greatDays';
import { partnerState } from '../state/partners';
import { comeHomeFromSchool } from '../state/schoolDays';
import { talentState } from '../state/talents';

/** The home asks for it as it opens. */
export const reqFinalData: Handler<'game.finalHandler.reqFinalData'> = (_body, context) => {
  comeHomeFromSchool(context.player);
  return { data: endingOf(context) };
};

/**
 * He takes one of the jobs that his talents have brought him. It is chosen once in a life; whoever missed the answer may
 * ask for the same job again.
 */
export const chooseJob: Handler<'game.finalHandler.chooseJob'> = ({ id }, context) => {
  const { player, tables } = context;
  const ending = endingState.of(player);
  if (ending.job && ending.job === id) return { data: endingOf(context) };
  const isOffered = offeredJobs(talentState.of(player), tables.specialty_type).some((offer) => offer.id === id);
  if (ending.job || !isOffered || !isGrownUp(player.record, tables.age_type)) return refuse();
  ending.job = id;
  ending.wife = brideOf(partnerState.of(player).partners, tables.partner_event);
  takeWeddingPhoto(context, ending.wife);
  return { data: endingOf(context) };
};

function endingOf({ player }: Context): EndingRecord {
  const { job, wife } = endingState.of(player);
  return { flag: job ? 0 : 1, job, wife };
}
