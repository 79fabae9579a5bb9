import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { SeekDragonEvent } from '#types/proto';
import { XldxM } from '../XldxM';
import { XldxN } from '../XldxN';
import { XlAdIt } from './XlAdIt';

/** The events that the role has met, and what they bring back. */
export class XlAdve extends WinBig {
  list!: List;
  none!: Node;
  BtnLing!: Node;

  private eventListData: readonly SeekDragonEvent[] = [];

  override onLoad(): void {
    this.addE(EId.On_S2CSeekingDragonGetAllTimeEvent, this.show);
    RedDot.Add(RId.Xldx_yjlq, this.BtnLing, { x: 96, y: 24 });
    this.show(XldxM.I.xldxEventList);
    XldxN.I.C2SSeekingDragonGetAllTimeEvent();
  }

  renderRow(node: Node, index: number): void {
    node.need('', XlAdIt).setData(this.eventListData[index]);
  }

  claimAll(): void {
    if (XldxM.I.chargeEventListRed()) XldxN.I.C2SSeekingDragonRecEventReward();
    else MsgToast.Show('当前没有可领取的奖励');
  }

  private show(events: readonly SeekDragonEvent[]): void {
    this.eventListData = events;
    this.none.active = events.length === 0;
    this.list.numItems = events.length;
  }
}
