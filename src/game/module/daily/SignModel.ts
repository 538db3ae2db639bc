import { BaseModel } from '#app/base/BaseModel';
import { UserController } from '#session/UserController';

export class SignModel extends BaseModel {
  /** Every day of the calendar is used. */
  getSignIsEnd(): boolean {
    return false;
  }

  getTodayIsSigend(): boolean {
    const user = UserController.getInstance().getUserInfo();
    return user.getSignTime() === String(user.getYYMMDD());
  }

  getTodayCanSign(): boolean {
    return !this.getSignIsEnd() && !this.getTodayIsSigend();
  }
}
