import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { isHeldBack } from '#s/com/pet/lineUps';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { booksOf, merged } from '../../petReturns';
import { RecyclingPage, type Returns } from './RecyclingPage';

const MOST = 50;
const COMMON = 1;

/** Releases several pets at once. */
export class PetFre1 extends RecyclingPage {
  override onLoad(): void {
    super.onLoad();
    this.picker.most = MOST;
  }

  /** The common pets into which nothing has been put. */
  pickPlain(): void {
    const isPlain = ({ IId, RaiseUpItem, S }: Pet2) =>
      PetM.I.petCfg(IId)?.Rarity === COMMON && !RaiseUpItem.length && !S.length;
    const { pets, pickedIds } = this.picker;
    const plain = pets.filter(isPlain).map(({ Id }) => Id);
    if (!plain.length) MsgToast.ShowWithColor('没有未培养的普通宠物');
    this.picker.show(pets, [...new Set([...pickedIds, ...plain])]);
    this.drawChoice();
  }

  protected candidates(): Pet2[] {
    const free = PetM.I.petLis.filter((pet) => !pet.Awaken && !isHeldBack(pet));
    return PetM.I.sort2(free, true);
  }

  protected returnsOf(picked: Pet2[]): Returns {
    const books = picked.flatMap(({ S }) => booksOf(Config.I, S));
    return [merged(picked.flatMap(({ RaiseUpItem }) => RaiseUpItem)), merged(books)];
  }

  protected question(picked: Pet2[]): string {
    return `放生后无法找回，确定放生这${picked.length}只宠物吗？`;
  }

  protected send(picked: Pet2[]): void {
    PetN.I.C2SBatchPet2GiveUp(
      picked.map(({ Id }) => Id),
      { quiet: false },
    );
  }
}
