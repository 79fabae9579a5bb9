import type { Label, Toggle } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { BgItem } from '#s/com/item/BgItem';
import { BagM } from '#s/m/bag/BagM';

const LACKING = '#fb3838';
const HELD = '#DCC57D';

/** One consumable with its tick box. */
export class CthChoice extends CmpBse {
  cell!: BgItem;
  count!: Label;
  box!: Toggle;
  state!: Label;

  private itemId = 0;
  private held = 0;

  get isChosen(): boolean {
    return this.box.isChecked;
  }

  show(itemId: number): void {
    this.itemId = itemId;
    this.recount();
    this.box.isChecked = this.held > 0;
  }

  recount(): void {
    this.held = BagM.I.getNumByIId(this.itemId);
    this.cell.fill({ IId: this.itemId, N: this.held }, { needName: true });
    this.count.string = `(${this.held}/1)`;
    this.count.node.color = this.held ? this.color_g : this.color_r;
    if (!this.held) this.box.isChecked = false;
    this.tell();
  }

  ticked(): void {
    if (this.box.isChecked && !this.held) {
      this.box.isChecked = false;
      MsgToast.Show('道具不足');
    }
    this.tell();
  }

  private tell(): void {
    const action = this.box.isChecked ? '点击取消' : '点击选择';
    this.state.string = this.held ? action : '未拥有';
    this.state.node.color = this.held ? HELD : LACKING;
  }
}
