import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { gearAttrs, gearOf, gearRowAt, showTotem } from './totemLook';

/** Raises a totem's gear. */
export class ToteFul extends WinSm<WinFS1> {
  static Show(totemId: number): void {
    UIMgr.I.showWinFSmall1<ToteFul>({ prefabName: 'p/m/pet/ToteFul', title: '图腾附灵' }, totemId);
  }

  figure!: Node;
  level!: Label;
  promise!: Label;
  attrs!: AttrBlock;
  cost!: CostRow;
  raiseBtn!: Node;
  fullMark!: Node;

  private totemId = 0;

  override onShow([totemId]: [number]): void {
    this.totemId = totemId;
    this.addE(EId.On_PetTotemGearUp, this.draw);
    this.draw();
  }

  raise(): void {
    if (this.cost.ensure()) PetN.I.s_totemGear(this.totemId);
  }

  private draw(): void {
    const totem = PetM.I.gToTeList().find(({ TotemId }) => TotemId === this.totemId);
    if (!totem) return;
    const gear = gearOf(totem);
    const next = gearRowAt(totem, gear + 1);
    showTotem(this.figure, totem);
    this.level.string = `${totem.TotemName} 附灵${gear}级`;
    this.promise.string = gear < totem.Gear ? `附灵${totem.Gear}级后图腾显灵` : '';
    this.attrs.show(gearAttrs(totem, gear) ?? AttrModel.GetAttrPet(totem.Attr).mul(0), gearAttrs(totem, gear + 1));
    this.cost.node.active = this.raiseBtn.active = Boolean(next);
    this.fullMark.active = !next;
    if (next) this.cost.setData(totem.ItemId, next.NeedNum);
  }
}
