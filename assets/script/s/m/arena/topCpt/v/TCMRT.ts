import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { WinSm } from '#m/ui/WinSm';
import type { NBAPlayer, S2CNBAFrame } from '#types/proto';
import { TCMRIt } from './TCMRIt';

/** The hall of fame of the peak contest. */
export class TCMRT extends WinSm {
  list!: List;
  own!: Label;
  times!: Label;

  private rows: readonly NBAPlayer[] = [];

  override onShow([hall]: [S2CNBAFrame]): void {
    this.rows = hall.List;
    this.list.numItems = this.rows.length;
    this.own.string = String(hall.MyRank || '未上榜');
    this.times.string = `${hall.MyTimes}次`;
  }

  onRenderList(item: Node, index: number): void {
    item.need('', TCMRIt).setData(this.rows[index]);
  }
}
