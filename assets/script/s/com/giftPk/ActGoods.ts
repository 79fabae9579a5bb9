export enum GoodsState {
  /** Its condition is not fulfilled. */
  Locked = 0,
  Buyable = 1,
  SoldOut = 2,
}

/** One gift pack as a page shows it. */
export class ActGoods {
  Gid = 0;
  actid = 0;
  /** Both are the table's `Sort`. */
  Sort = 0;
  sort = 0;
  state = GoodsState.Locked;
  /** Times bought, and times allowed; 0 allows any number. */
  bTimes = 0;
  tTimes = 0;
  name = '';
  items = '';
  /** The item that it costs, and how many. */
  cItem = 0;
  cNum = 0;
  dis = 0;
  spike = 0;
  /** The condition while it is not fulfilled, and always. */
  lmtDesc = '';
  showlmtDesc = '';
  retunDay = 0;
  Price = 0;
  lmtTimeId = 0;
  lmtConId = 0;
  LimitTimesType = 0;
}
