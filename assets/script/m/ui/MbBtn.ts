/** A dialog's button: its label, and the function that it calls with `param`. Without a function it only closes. */
export class MbBtn {
  text?: string;
  func?(param?: unknown): unknown;
  param?: unknown;
}

/** Which buttons a dialog shows. A `Click_` dialog must be answered: a tap on the veil does not close it. */
export enum MsgBoxBtnType {
  Close = 1,
  Confirm = 2,
  Close_Confirm = 3,
  Cancel_Confirm = 6,
  Close_Cancel_Confirm = 7,
  /** The view has buttons of its own. */
  Click = 8,
  Click_Confirm = 10,
  Click_Cancel_Confirm = 14,
  Click_Close_Cancel_Confirm = 15,
}

/** Takes the bits of a button set apart. An empty set counts as close and confirm. */
export function buttonsOf(type: MsgBoxBtnType | null | undefined) {
  const has = (bit: number) => ((type || MsgBoxBtnType.Close_Confirm) & bit) !== 0;
  return { close: has(1), confirm: has(2), cancel: has(4), mustAnswer: has(8) };
}
