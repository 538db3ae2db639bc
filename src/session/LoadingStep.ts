import type { EventName } from '#app/event/EventName';

/** How far the login has come. The Loading screen shows these steps as the second half of its bar. */
export enum LoadingStep {
  START = 0,
  CONNECT_GATE = 1,
  CONNECT_LOGIN = 2,
  GET_ROOM_DATA = 3,
  GET_WORK_DATA = 4,
  GET_ACHIEVEMENT_DATA = 5,
  GET_STASK_DATA = 6,
  GET_TASK_DATA = 7,
  GET_CLOTHES_DATA = 8,
  GET_EVENT_DATA = 9,
  SYNC_VERSION = 10,
  END = SYNC_VERSION,
}

declare module '#app/event/EventArguments' {
  interface EventArguments {
    [EventName.UPDATE_LOADING_STEP]: [step: LoadingStep];
  }
}
