import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ShenYM } from '../../ShenYM';
import { SYBFIt } from './SYBFIt';

/** The domain's buffs with the time that each has left. */
export class SYBFLs extends CmpBse {
  list!: List;
  SpriteNo!: Node;

  override start(): void {
    this.addEach([EId.On_SYBuff_Change], this.draw);
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin], this.colse);
    this.draw();
  }

  private draw(): void {
    const { length } = ShenYM.I.buffs.gtBuffInfo();
    this.SpriteNo.active = length === 0;
    this.list.numItems = length;
  }

  renderBuff(row: Node, index: number): void {
    row.need('', SYBFIt).setDt(ShenYM.I.buffs.gtBuffInfo()[index]);
  }

  override onDestroy(): void {
    ShenYM.I.buffs.clearNew();
  }
}
