import type { AttributeName } from '#protocol/PlayerRecord';

declare module '#protocol/routes' {
  /** The totals that the class has led to. */
  type Attributes = Record<AttributeName, number>;

  interface Routes {
    /** A class of the cram school; `id` is a row of cram_school_course. `bk_left` are its seconds. */
    'game.userHandler.beginBackLearn': {
      body: { id: number };
      reply: { bk_id: number; bk_begin: number; bk_left: number };
    };
    'game.userHandler.endBackLearn': { body: Nothing; reply: Attributes };
    /** A juice for flowers. For so many seconds the child learns more and can't fall asleep. */
    'game.userHandler.beginBuffBackLearn': {
      body: Nothing;
      reply: { bk_begin: number; bk_buff_begin: number; bk_buff_left: number; flower: number };
    };
    'game.userHandler.endBuffBackLearn': {
      body: Nothing;
      reply: Attributes & { bk_id: number; bk_left: number; bk_buff_begin: number };
    };
    /** The child falls asleep (1) or is woken (0). */
    'game.userHandler.debuffBackLearn': {
      body: { type: number };
      reply: Attributes & { bk_begin: number; bk_left: number; bk_debuff_begin: number };
    };
  }
}
