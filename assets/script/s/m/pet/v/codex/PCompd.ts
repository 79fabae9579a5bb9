import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { hasMore, scrollOn } from '#s/com/pet/v/scrollOn';
import { canPay } from '#s/m/bag/costs';
import type { PetChip } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { chipsNeeded, PetChp } from './PetChp';

const PAGE = 8;

const isReady = ({ IId }: PetChip) => Number(canPay({ id: IId, num: chipsNeeded(IId) }));
const rarityOf = ({ IId }: PetChip) => PetM.I.gtPet2(IId)?.Rarity ?? 0;

/** The fragments that the player holds, those that make a pet first. */
export class PCompd extends CmpBse {
  SV!: List;
  empty!: Node;
  Bt_JT!: Node;

  private curList: PetChip[] = [];

  override start(): void {
    this.addE(EId.On_PetChp, this.bndChp);
    this.addE(EId.On_UnlockNewPet2, () => PetN.I.GetChp());
    PetN.I.GetChp();
  }

  bndChp(chips: PetChip[]): void {
    this.curList = chips
      .filter(({ IId }) => PetM.I.gtPet2(IId))
      .sort((a, b) => isReady(b) - isReady(a) || rarityOf(b) - rarityOf(a) || b.IId - a.IId);
    this.empty.active = !this.curList.length;
    this.SV.numItems = this.curList.length;
    this.Bt_JT.active = hasMore(this.SV);
    this.SV.updateAll();
  }

  render(item: Node, index: number): void {
    item.name = `chip${this.curList[index].IId}`;
    item.need('', PetChp).addChp(this.curList[index]);
  }

  OnNext(): void {
    scrollOn(this.SV, PAGE);
  }
}
