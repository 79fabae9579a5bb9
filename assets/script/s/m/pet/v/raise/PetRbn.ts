import type { Label, Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { SetGrey } from '#m/uts/sprites';
import type { CostRow } from '#s/com/v/CostRow';
import { canPay } from '#s/m/bag/costs';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { itemsOfCost } from '../../petReturns';
import { levelText } from '../../petTexts';
import { nextRebirthOf } from '../../raisingBadges';
import { RaisingPage } from './RaisingPage';
import type { StHvn } from './StHvn';
import { SucTip } from './SucTip';
import type { TrsPry } from './TrsPry';

/** The rebirth page. */
export class PetRbn extends RaisingPage {
  caps!: StHvn;
  bonuses: TrsPry[] = [];
  arrow!: Node;
  condition!: Label;
  cost!: CostRow;
  btnRebirth!: Node;

  rebirth(): void {
    const pet = PetM.I.viewed;
    if (!pet) return;
    const { b: isAtStageEnd, mlv } = PetM.I.gNLvEx(pet);
    if (!isAtStageEnd) MsgToast.ShowWithColor(`宠物达到${levelText({ R: pet.R, L: mlv })}才能转生`);
    else if (this.cost.ensure()) PetN.I.C2SPet2Reborn(pet.Id, SucTip.Show);
  }

  protected setDat(pet: Pet2): void {
    const next = nextRebirthOf(pet);
    const { b: isAtStageEnd, mlv } = PetM.I.gNLvEx(pet);
    this.caps.stData(pet);
    for (const [kind, bonus] of this.bonuses.entries()) bonus.stData(pet, kind);
    for (const node of [this.bonuses[1].node, this.arrow, this.cost.node, this.btnRebirth]) node.active = Boolean(next);
    this.condition.node.color = isAtStageEnd || !next ? this.color_g : this.color_r;
    if (!next) {
      this.condition.string = pet.R ? '已达最高转生' : '';
      return;
    }
    const [{ ItemId, ItemNum }] = itemsOfCost(next.Cost);
    this.condition.string = `达到${levelText({ R: pet.R, L: mlv })}可转生为${levelText({ R: pet.R + 1, L: 1 })}`;
    this.cost.setData(ItemId, ItemNum);
    SetGrey(this.btnRebirth, !isAtStageEnd);
    this.btnRebirth.need('red').active = pet.B > 0 && isAtStageEnd && canPay(next.Cost);
  }
}
