import { tables } from '#content/tables';
import { mostExperience, talentEffect } from '#game/module/specialty/talentRules';
import type { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { TalentRecord } from '#protocol/routes/speHandler';
import type { HeadlessClient } from './HeadlessClient';

const FIRST_BIRTHDAY = 365;
/** Seconds of three courses, whoever helps. */
const LONGEST = 3 * 2400;
const POINTS_FOR_COURSE = tables.config.get(141)!.data1;

/** What the child is trained in: the next courses begin whenever the last ones are over. */
export class Talents {
  private talents: TalentRecord[] = [];

  constructor(private readonly client: HeadlessClient) {}

  effect(id: SpecialtyId | undefined): number {
    return id ? talentEffect(tables.specialty_train, this.talents, id) : 0;
  }

  /** Collects what he has learned and sends him on. */
  comeBack(): void {
    const { client } = this;
    if (client.record.exp < FIRST_BIRTHDAY) return;
    if (client.record.spe_learn_time) {
      if (client.now / 1000 < client.record.spe_learn_time + LONGEST) return;
      client.ask('game.speHandler.endSpeLearn', {});
    }
    const { data, data2 } = client.ask('game.speHandler.reqSpeData', {})!;
    this.talents = Object.values(data);
    const places = Math.min(Object.keys(data2).length, Math.floor(client.record.spe_learn_b / POINTS_FOR_COURSE));
    const chosen = this.wishes().slice(0, places);
    for (const [index, sid] of chosen.entries()) {
      client.ask('game.speHandler.addSpeLearn', { pos: index + 1, sid, fid: '' });
    }
    if (chosen.length > 0) client.ask('game.speHandler.beginSpeLearn', {});
  }

  /** What he knows least of comes first. */
  private wishes(): SpecialtyId[] {
    const { stage } = this.client.record;
    const experience = (id: SpecialtyId) => this.talents.find((talent) => talent.sid === id)?.exp ?? 0;
    return tables.specialty_type
      .filter(
        ({ id, stage_id }) => stage_id <= stage && experience(id) < mostExperience(tables.specialty_train, id, stage),
      )
      .map(({ id }) => id)
      .sort((a, b) => experience(a) - experience(b));
  }
}
