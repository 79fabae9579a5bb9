import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { RaceTask } from '../ScoreRace';
import { ZszzM } from '../ZszzM';
import { ZSCYRt } from './ZSCYRt';

/** The rewards for taking part in the score race. */
export class ZSCYRd extends WinSm<WinFS1> {
  sv!: List;

  private rankArr: RaceTask[] = [];

  override onShow(): void {
    this.addE(EId.On_S2CZSScoreRaceReceiveReward, this.draw);
    this.addE(EId.On_StateInfo, () => ZszzM.I.isRaceOn || this.colse());
    this.addE(EId.On_SubClose, this.colse);
    this.draw();
  }

  renderRow(row: Node, index: number): void {
    row.need('', ZSCYRt).upt(this.rankArr[index]);
  }

  private draw(): void {
    this.rankArr = ZszzM.I.race.gtTaskInfo();
    this.sv.numItems = this.rankArr.length;
  }
}
