import { type Handler, isCount, refuse } from '../../handler';

/** The player wants to hear no more, or again, that a school has shut its gate. */
export const setSchoolNote: Handler<'game.userHandler.setSchoolNote'> = ({ school_note }, { player }) => {
  if (!isCount(school_note, 0, 1)) return refuse();
  player.record.school_note = school_note;
  return {};
};
