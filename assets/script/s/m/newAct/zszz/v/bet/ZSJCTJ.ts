import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { ZSBet } from '#types/proto';
import { ZszzM } from '../../ZszzM';
import { isSettled, outcomeOf, withSign } from './bets';
import { ZSJCTI } from './ZSJCTI';

/** The settled bets, and what they have brought in all. */
export class ZSJCTJ extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newAct/zszz/ZSJCTJ', GmMgr.I.topUI);
  }

  sv!: List;
  nodeInfo!: Node;
  nodeZw!: Node;
  lab_goalNum!: Label;

  private bets: ZSBet[] = [];

  override start(): void {
    this.addEach([EId.On_UpZsBet, EId.On_ZsBetInfo], this.updateUI);
    this.updateUI();
  }

  renderRow(row: Node, index: number): void {
    row.need('', ZSJCTI).updateUI(this.bets[index]);
  }

  private updateUI(): void {
    this.bets = ZszzM.I.finals.gbetinfo.filter(isSettled);
    const total = this.bets.reduce((sum, bet) => sum + outcomeOf(bet), 0);
    this.nodeZw.active = this.bets.length === 0;
    this.nodeInfo.active = this.bets.length > 0;
    this.lab_goalNum.string = withSign(total);
    this.lab_goalNum.node.color = total > 0 ? this.color_g : this.color_r;
    this.sv.numItems = this.bets.length;
  }
}
