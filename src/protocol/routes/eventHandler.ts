import type { Reward } from '#protocol/rewards';

/** A random event, a story or a post of the friends' circle. */
export interface EmergencyInfo {
  id: number;
  event_id: number;
  type: number;
  stage: number;
  completed: number;
  /** Deadline while open, afterwards the time it was done. */
  completed_time: number;
}

/** One piece, 1 to 9, of a holiday or weekend picture. */
export interface EventChip {
  event_id: number;
  event_chip: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.eventHandler.reqEventData': {
      body: Nothing;
      reply: {
        data: Collection<EmergencyInfo>;
        /** Holiday pieces by event and piece. */
        data2: Record<string, Record<string, EventChip>>;
        /** Weekend pieces by event. */
        data3: Record<string, Collection<EventChip>>;
      };
    };
    /** How an event ended. Sent again until it is answered, so it counts once. */
    'game.eventHandler.reqCompletedEvent': {
      /** `double` of a match: 0 lost or declined, 1 won, 2 won and shared; of coins: the seconds of income claimed. */
      body: { event_id: number; double: number; type: number };
      /** `obj`: the coins, or what the cat adds to each attribute that a match has done good. */
      reply: { cur_road_blocks: EmergencyInfo; obj?: { money: number } | Required<Reward> };
    };
    /** Buys a photo that nobody has taken. */
    'game.eventHandler.buyEvent': {
      body: { illustration_id: number };
      reply: { flower: number; data: EmergencyInfo };
    };
  }
  interface Pushes {
    onEvent: EmergencyInfo;
    onEventChip: EventChip;
    onEventChipWeek: EventChip;
  }
}
