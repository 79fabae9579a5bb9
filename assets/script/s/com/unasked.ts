import type { Wording } from '#m/ui/AskingView';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox, type MsgBoxOptions } from '#m/ui/MsgBox';
import type { ItemCount } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';

type Key = string | number;

/** What the player has confirmed with "do not ask again", and the price at that time. It holds until the client restarts. */
class Agreed extends Map<Key, ItemCount | null> {}

/** Who agrees to a price agrees to the next steps of it, not to any sum. */
const MOST_GROWTH = 2;

/** Whether the player need not be asked: he has ticked the box for this question, and for such a `price`. */
export function isUnasked(key: Key, price: ItemCount | null = null): boolean {
  const agreed = single(Agreed).get(key);
  if (!price) return agreed !== undefined;
  return agreed?.id === price.id && price.num <= agreed.num * MOST_GROWTH;
}

export function setUnasked(key: Key, ticked: boolean, price: ItemCount | null = null): void {
  if (ticked) single(Agreed).set(key, price);
  else single(Agreed).delete(key);
}

export interface Question extends MsgBoxOptions {
  key: Key;
  /** Rich text. */
  text: Wording;
  /** What is paid, when it pays. */
  price?: ItemCount;
}

/** Asks in a message box, unless the player has once confirmed that with the box ticked. */
export function askUnlessTicked({ key, text, price, ...options }: Question, go: () => void): void {
  if (isUnasked(key, price)) {
    go();
    return;
  }
  MsgBox.ShowWithColor(text, {
    btnType: MsgBoxBtnType.Cancel_Confirm,
    btnConfirm: { text: '确定', func: go },
    hasCheck: ({ isChecked }) => setUnasked(key, isChecked, price),
    ...options,
  });
}
