import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { SetGrey } from '#m/uts/sprites';
import type { PetPicker } from '#s/com/pet/v/PetPicker';
import { tipsBox } from '#s/com/pet/v/release';
import type { ItemInfo, Pet2 } from '#types/proto';
import type { PetAni } from '../com/PetAni';
import { PetPage } from '../com/PetPage';
import { showReturns } from '../com/showReturns';

export type Returns = [certain: readonly ItemInfo[], likely?: readonly ItemInfo[]];

/** Base of a page of the recycling window: pick, see what comes back, confirm. */
export abstract class RecyclingPage extends PetPage {
  picker!: PetPicker;
  figure!: PetAni;
  returns!: Node;
  noReturns!: Node;
  action!: Node;

  protected abstract candidates(): Pet2[];
  protected abstract returnsOf(picked: Pet2[]): Returns;
  protected abstract question(picked: Pet2[]): string;
  protected abstract send(picked: Pet2[]): void;

  override onLoad(): void {
    super.onLoad();
    this.picker.onChange = () => this.drawChoice();
  }

  override start(): void {
    const petId = Views.PetTrf.I?.petId;
    if (petId) this.initSel(petId);
  }

  initSel(petId: string): void {
    this.offer([petId]);
    this.picker.reveal();
    this.drawChoice();
  }

  draw(): void {
    this.offer();
    this.drawChoice();
  }

  confirm(): void {
    const { picked } = this.picker;
    if (picked.length) tipsBox(this.question(picked), () => this.send(picked));
    else MsgToast.ShowWithColor('请先选择宠物');
  }

  private offer(chosen?: string[]): void {
    const pets = this.candidates();
    this.picker.show(pets, chosen);
    SetGrey(this.action, pets.length === 0);
  }

  protected drawChoice(): void {
    const { picked } = this.picker;
    const [certain, likely = []] = picked.length ? this.returnsOf(picked) : [[]];
    this.figure.node.active = picked.length > 0;
    this.figure.stData(picked.at(-1));
    this.noReturns.active = certain.length + likely.length === 0;
    showReturns(this.returns, certain, likely);
  }
}
