import type { BaseController } from './BaseController';
import type { BaseModel } from './BaseModel';
import type { RefusalTable, ReplyTable } from './PacketTable';

/** Base of the handlers in which some modules keep their requests, beside a controller that takes over the tables. */
export class MsgHandlerBase<Controller extends BaseController = BaseController, Model extends BaseModel = BaseModel> {
  constructor(
    protected readonly m_control: Controller,
    protected readonly m_model: Model,
  ) {}

  readonly replies: ReplyTable = {};
  readonly refusals: RefusalTable = {};
}
