import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { WinBig } from '#m/ui/WinBig';
import { XldxM } from '../XldxM';
import { type FloorReward, SgRdIt } from './SgRdIt';

/** The rewards for the floors that the role has reached. */
export class XldxPr extends WinBig {
  list!: List;

  private rows: FloorReward[] = [];

  override onLoad(): void {
    const rows = Config.I.Cfg_SeekingDragonPrize_Data.map((row) => ({
      ...row,
      State: Number(XldxM.I.isClaimed(row.Id)),
    }));
    this.rows = rows.sort((a, b) => a.State - b.State);
    this.list.numItems = this.rows.length;
  }

  onRenderList(node: Node, index: number): void {
    const row = node.need('', SgRdIt);
    node.name = `floor${this.rows[index].Floor}`;
    row.setData(this.rows[index]);
    row.claimed = (reward) => {
      this.rows = [...this.rows.filter((other) => other !== reward), reward];
      this.list.updateAll();
    };
  }
}
