import { BaseModel } from '#app/base/BaseModel';

export class CreditCardModel extends BaseModel {}
