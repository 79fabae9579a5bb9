import type { Label, RichText, Sprite, Toggle } from '#engine';
import { WinSm } from '#m/ui/WinSm';
import type { ItemCount } from '#m/uts/itemTexts';
import type { BgItem } from '../item/BgItem';
import { setItemIcon } from '../item/itemIcon';
import { isUnasked, setUnasked } from '../unasked';
import { PriceTag } from './PriceTag';

export type OnAgreed = ((remembered: boolean) => void) | null;

/** Base of the two dialogs that ask before a purchase, until the player has ticked their box. */
export abstract class BuyQuestion extends WinSm {
  richTxt!: RichText;
  ItemIcon!: BgItem;
  Currency!: Sprite;
  priceNum!: Label;
  togFlag = false;

  private key = '';
  private price: ItemCount = { id: 0, num: 0 };

  onTog({ isChecked }: Toggle): void {
    this.togFlag = isChecked;
  }

  override onConfirm(): void {
    setUnasked(this.key, this.togFlag);
    this.agreed();
    this.colse();
  }

  protected abstract agreed(): void;

  /** True when the choice under this key is remembered: the dialog has then confirmed and closed itself. */
  protected answersItself(key: string, price: ItemCount): boolean {
    this.key = key;
    this.price = price;
    this.togFlag = isUnasked(key);
    if (this.togFlag) this.onConfirm();
    return this.togFlag;
  }

  protected showOffer(question: string, item: { IId: number; N: number }): void {
    const { id, num } = this.price;
    this.richTxt.string = question;
    this.ItemIcon.fill(item, { needName: false, needLevel: false });
    setItemIcon(this.Currency, id, true);
    PriceTag.Show(this.priceNum, id, num);
  }
}
