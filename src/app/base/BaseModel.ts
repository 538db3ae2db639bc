import type { BaseController } from './BaseController';

/** Base of the module models: what the server last said about the module. */
export class BaseModel<Controller extends BaseController = BaseController> {
  constructor(readonly controller: Controller) {
    controller.model = this;
  }

  reset(): void {}
}
