import type { Label } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { Pet2 } from '#types/proto';
import type { PetPicker } from './PetPicker';

export type PickRules = Partial<Pick<PetPicker, 'most' | 'action' | 'look' | 'refusal' | 'tooMany' | 'draw'>>;

export interface PickWish extends PickRules {
  title: string;
  /** Asked again whenever a pet changes. */
  pets(): readonly Pet2[];
  chosen?: readonly string[];
  /** A line above the list. */
  hint?: string;
  /** The choice may be confirmed empty. */
  mayBeEmpty?: boolean;
  /** A text refuses the choice with that toast, and leaves the dialog open. */
  onConfirm(picked: Pet2[]): unknown;
}

/** The dialog round a `PetPicker`. A dialog with a name of its own derives from it and answers `wishOf`. */
export class PickPets extends WinSm<WinFS1> {
  static Ask(wish: PickWish): void {
    UIMgr.I.showWinFSmall1<PickPets>({ prefabName: 'p/com/pet/PickPets', title: wish.title }, wish);
  }

  picker!: PetPicker;
  hint!: Label;
  counter!: Label;

  private wish!: Omit<PickWish, 'title'>;

  override onShow(args: unknown[]): void {
    this.wish = this.wishOf(args);
    const { pets, chosen = [], hint = '', mayBeEmpty, onConfirm, ...rules } = this.wish;
    Object.assign(this.picker, rules, { onChange: () => this.ChangeCot() });
    this.hint.string = hint;
    this.hint.node.active = hint !== '';
    this.picker.show(pets(), chosen);
    this.ChangeCot();
    this.addE(EId.On_PetAttrChg, this.relist);
  }

  ChangeCot(): void {
    const { picked, most } = this.picker;
    this.counter.string = `已选择：${picked.length}/${most}`;
  }

  confirm(): void {
    const { picked } = this.picker;
    if (!picked.length && !this.wish.mayBeEmpty) return;
    const refusal = this.wish.onConfirm(picked);
    if (typeof refusal === 'string') MsgToast.ShowWithColor(refusal);
    else this.colse();
  }

  protected wishOf([wish]: unknown[]): Omit<PickWish, 'title'> {
    return wish as PickWish;
  }

  protected relist(): void {
    this.picker.show(this.wish.pets());
    this.ChangeCot();
  }
}
