import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { BiddingLog, S2CGetBiddingLog } from '#types/proto';
import { AunHseN } from '../AunHseN';
import { AHLgIt } from './AHLgIt';

/** What has happened to the player in one auction. */
export class AnHsLg extends WinSm<WinFS1> {
  static Show(aucId: number): void {
    const size = { width: 650, height: 760 };
    UIMgr.I.showWinFSmall1<AnHsLg>({ prefabName: 'p/m/newAct/aunHse/AnHsLg', size, title: '竞拍记录' }, aucId);
  }

  listCpt!: List;
  noDataTip!: Node;

  private aucId = 0;
  private listData: readonly BiddingLog[] = [];

  override onShow([aucId]: [aucId: number]): void {
    this.aucId = aucId;
    this.addE(EId.On_S2CGetBiddingLog, this.draw);
    AunHseN.I.BiddingLog(aucId);
  }

  renderEntry(item: Node, index: number): void {
    item.need('', AHLgIt).setDt(this.listData[index]);
  }

  private draw({ AucId, Logs }: S2CGetBiddingLog): void {
    if (AucId !== this.aucId) return;
    this.listData = Logs;
    this.noDataTip.active = Logs.length === 0;
    this.listCpt.numItems = Logs.length;
  }
}
