import type { Label, Node } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ActM } from '#s/m/activy/ActM';
import type { S2CXBExchData, XunBaoExchange } from '#types/proto';
import { XBActN } from '../../XBActN';
import { XBDhIt } from './XBDhIt';
import type { XBTogC } from './XBTogC';

/** The exchange, in which each treasure hunt's score buys goods of its own. */
export class XBExch extends CmpBse {
  tabs!: XBTogC;
  scoreName!: Label;
  scoreText!: Label;
  list!: List;

  currActId = 0;
  allScore = 0;
  private listDt: [XunBaoExchange, Row<'Cfg_ActXunExchange'>][] = [];

  init(actId: number): void {
    this.addE(EId.On_S2CXBExchData, this.draw);
    this.addE(EId.On_XBExchTipSubmit, this.exchange);
    this.addE(EId.On_S2CXBExchange, ({ ActId }) => ActId === this.currActId && XBActN.I.xbExData(ActId));
    this.tabs.init(actId, (chosen) => this.choose(chosen));
    // A hunt that is over has no tab.
    if (this.currActId !== actId) this.choose(actId);
    for (const [id, tab] of this.tabs.actMap) {
      const badge = Config.I.Cfg_ActXunBao[id]?.ExChRedId;
      if (badge) tab.addRed(badge);
    }
  }

  renderRow(item: Node, index: number): void {
    const [entry, row] = this.listDt[index];
    item.name = `goods${row.ItemId}`;
    item.need('', XBDhIt).init(entry, row, this.allScore);
  }

  private choose(actId: number): void {
    this.currActId = actId;
    this.scoreName.string = `${ActM.I().getAcvitityData(actId).Name}积分`;
    XBActN.I.xbExData(actId);
  }

  private exchange(row: Row<'Cfg_ActXunExchange'>, count: number): void {
    if (row.FunId === this.currActId) XBActN.I.xbExchange(this.currActId, row.Id, count);
  }

  private draw({ ActId, XunBaoScore, Items }: S2CXBExchData): void {
    if (ActId !== this.currActId) return;
    this.allScore = XunBaoScore;
    this.scoreText.string = String(XunBaoScore);
    this.listDt = (Config.I.Cfg_ActXunExchange[ActId] ?? []).flatMap((row): [XunBaoExchange, typeof row][] => {
      const entry = Items.find(({ Id }) => Id === row.Id);
      return entry ? [[entry, row]] : [];
    });
    this.list.numItems = this.listDt.length;
  }
}
