export enum CelebrationKind {
  list = 119_420,
  slots,
}

/** The `Type` of a table row, and the `Types` of a request. */
export enum GiftType {
  daily = 1,
  cumulative,
}

export enum GiftState {
  notDue,
  due,
  claimed,
}

/** One day, as the pages show it. */
export class PTTQItData {
  actId = 0;
  itmeId = 0;
  itmes = '';
  repairItemId = 0;
  repairItemNum = 0;
  day = 0;
  state = GiftState.notDue;
  isSel = false;
  isRde = false;
}
