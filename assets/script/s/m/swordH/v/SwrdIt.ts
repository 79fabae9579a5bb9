import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showRainBowStr } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { SwordM } from '../SwordM';
import { levelOf } from '../soulCosts';

/** A slot for a soul. */
export class SwrdIt extends CmpBse {
  cell!: BgItem;
  label!: Label;
  lock!: Node;
  plus!: Node;
  core!: Node;
  sel!: Node;
  red!: Node;

  private cellId = 0;

  updateShow(cellId: number, isChosen: boolean): void {
    const model = SwordM.I;
    const soul = model.soulIn(cellId);
    const isOpen = model.getLimitOpen(cellId);
    const words = isOpen ? '可镶嵌' : `${model.getNextLimitFloor(cellId)}层解锁`;
    this.cellId = cellId;
    this.cell.fill(soul && { IId: soul.cfg_Item.Id }, { ...BARE, needLink: false });
    showRainBowStr(
      soul ? `${soul.cfg_Item.Name} ${levelOf(soul.itemData)}级` : words,
      this.label,
      soul?.cfg_Item.Quality ?? 1,
    );
    this.lock.active = !isOpen && !soul;
    this.plus.active = isOpen && !soul;
    this.core.active = model.isCoreCell(cellId);
    this.sel.active = isChosen;
    this.red.active = model.canLevelUp(cellId) || model.isNeedChange(cellId);
  }

  onTap(): void {
    E.I.onE(EId.On_SwordSelectIndex, this.cellId);
  }
}
