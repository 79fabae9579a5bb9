import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ShenYN } from '../../ShenYN';
import { SYSWM } from '../../SYSWM';
import { SyMapM } from '../../SyMapM';
import { SYSTIt } from './SYSTIt';

/** The altars that the player holds. */
export class SYSTXX extends CmpBse {
  count!: Label;
  list!: List;
  SpriteNo!: Node;

  private blocks: number[] = [];

  override start(): void {
    const changes = [EId.On_SYMap_LoseBlock, EId.On_SYMap_UpdateBuildeingNum, EId.On_SYMap_UpdateOneGridCamp];
    this.addEach([...changes, EId.On_SYMap_UpdateBuilding], this.draw);
    this.draw();
    if (this.blocks.length) ShenYN.I.c_C2JSZBuildings(this.blocks);
  }

  private draw(): void {
    this.blocks = SyMapM.I.getHeldAltars();
    this.count.string = `${this.blocks.length}/${SYSWM.I.gMaxgod()}`;
    this.SpriteNo.active = this.blocks.length === 0;
    this.list.numItems = this.blocks.length;
  }

  renderAltar(row: Node, index: number): void {
    row.need('', SYSTIt).show(this.blocks[index]);
  }
}
