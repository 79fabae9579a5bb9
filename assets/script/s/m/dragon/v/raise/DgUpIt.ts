import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import type { BgItem } from '#s/com/item/BgItem';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { soulRow } from '../../souls';

/** An experience soul on the level-up page. A tap takes one more, its minus one less. */
export class DgUpIt extends CmpBse {
  cell!: BgItem;
  micon!: Node;
  num!: Label;
  txtName!: Label;
  onStep = (_step: number) => {};

  setDt(material: HeldItem | undefined, chosen = 0): void {
    const IId = material?.itemData.IId ?? 0;
    const owned = BagM.I.getNumByIId(IId);
    this.cell.fill(material && { IId }, { needName: false, needLink: false });
    this.micon.active = chosen > 0;
    this.num.string = material ? `${chosen > 0 ? `${chosen}/` : ''}${owned}` : '';
    this.txtName.string = material ? `经验+${soulRow(material)?.OutExp ?? 0}` : '';
    setTap(this.node, material && (() => this.onMore()));
  }

  onLess(): void {
    this.onStep(-1);
  }

  private onMore(): void {
    this.onStep(1);
  }
}
