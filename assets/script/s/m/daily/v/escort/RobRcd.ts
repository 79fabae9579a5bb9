/*
 * Asks the server for the list of robberies whenever the window is shown and fills a scrolling
 * list from the answer. The answer is kept in RobLit because a row is drawn from its index alone.
 */
import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { RobbedRecord, S2CGetRobbedList } from '#types/proto';
import { ShenVN } from '../../ShenVN';
import { RbRdIt } from './RbRdIt';

/** Who has robbed the player's escorts. */
export class RobRcd extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<RobRcd>({ prefabName: 'p/m/daily/dlyAct/shenNv/RobRcd', title: '被截记录' });
  }

  ScrV!: List;
  SpriteNo!: Node;

  private RobLit: RobbedRecord[] = [];

  override onShow(): void {
    this.addE(EId.On_S2CGetRobbedList, this.showList);
    ShenVN.I.CSGtRo();
  }

  renderRow(item: Node, index: number): void {
    item.need('', RbRdIt).setD(this.RobLit[index]);
  }

  /**
   * RobLit must be replaced before numItems is set, since rows drawn for the new count read it.
   */
  private showList({ List }: S2CGetRobbedList): void {
    this.RobLit = List;
    this.SpriteNo.active = List.length === 0;
    this.ScrV.numItems = List.length;
  }
}
