import type { Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite } from '#m/uts/sprites';
import { TierEdge } from '../kinds';
import { type Privilege, VipM } from '../VipM';
import { PgeItm } from './PgeItm';

/** All privileges of a level, with arrows through its tier. */
export class VipPg extends WinSm<WinFS1> {
  static Show(level: number, isSvip: boolean): void {
    UIMgr.I.showWinFSmall1<VipPg>({ prefabName: 'p/m/vip/VipPg', size: { width: 650, height: 574 } }, level, isSvip);
  }

  emblem!: Sprite;
  list!: List;
  btnLeft!: Node;
  btnRight!: Node;

  private level = 1;
  private isSvip = false;
  private entries: Privilege[] = [];

  override onShow([level, isSvip]: [number, boolean]): void {
    this.level = level;
    this.isSvip = isSvip;
    this.turn(0);
  }

  turnLeft(): void {
    this.turn(-1);
  }

  turnRight(): void {
    this.turn(1);
  }

  renderLine(item: Node, index: number): void {
    item.need('', PgeItm).show(this.entries[index]);
  }

  private turn(step: number): void {
    const [level, edge] = VipM.I.setLv(this.isSvip, this.level, step);
    this.level = level;
    this.entries = VipM.I.gVDesc(level);
    setSprite(this.emblem, VipM.I.artOf(level).badge);
    this.btnLeft.active = edge !== TierEdge.First;
    this.btnRight.active = edge !== TierEdge.Last;
    this.setTit(`${VipM.I.gVCfg(level)?.VIPName ?? ''}特权`);
    this.list.numItems = this.entries.length;
    this.list.scrollTo(0, 0);
  }
}
