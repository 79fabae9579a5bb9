import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { S2CGetFuDaiData } from '#types/proto';
import type { BagRow } from '../../YHFDM';
import { YHFDN } from '../../YHFDN';
import { YHFDIt } from './YHFDIt';

/** The festival's stall of lucky bags. */
export class YHFDPg extends BaseActivity {
  list!: List;

  private states: S2CGetFuDaiData['Items'] = [];

  private get rows(): readonly BagRow[] {
    return Config.I.Cfg_FuDai[this.actId] ?? [];
  }

  override onLoad(): void {
    this.addE(EId.S2CGetFuDaiData, this.onState);
    this.addE(EId.S2CBuyFuDai, ({ Tag, ActId }) => !Tag && ActId === this.actId && YHFDN.I.getData(ActId));
  }

  override Show(actId: number): void {
    super.Show(actId);
    YHFDN.I.getData(actId);
  }

  renderBag(item: Node, index: number): void {
    const row = this.rows[index];
    const state = this.states.find(({ Id }) => Id === row.Id);
    item.need('', YHFDIt).setData(state ?? { Id: row.Id, DayTimes: 0, LifeTimes: 0 }, row);
  }

  private onState({ Tag, ActId, Items }: S2CGetFuDaiData): void {
    if (Tag || ActId !== this.actId) return;
    this.states = Items;
    this.list.numItems = this.rows.length;
  }
}
