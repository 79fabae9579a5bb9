import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { CampPKM } from './CampPKM';
import type { CampPKN } from './CampPKN';

/** The two camps of a vote: their figures and totals, who leads, and where the player stands. */
export class CampStage extends CmpBse {
  figure1!: Node;
  figure2!: Node;
  name1!: Label;
  name2!: Label;
  score1!: Label;
  score2!: Label;
  join1!: Node;
  join2!: Node;
  lead1!: Node;
  lead2!: Node;
  mine1!: Node;
  mine2!: Node;

  private vote: { actId: number; model: CampPKM; net: CampPKN } | null = null;

  /** Flips are the flags of the figures, joined by a bar: 1 mirrors. */
  show(actId: number, model: CampPKM, net: CampPKN, models: string, flips = ''): void {
    this.vote = { actId, model, net };
    const { AName = '', BName = '' } = model.getActConfig(actId) ?? {};
    this.name1.string = AName;
    this.name2.string = BName;
    const holders = [this.figure1, this.figure2];
    if (holders.some(({ childrenCount }) => childrenCount > 0)) return;
    const flags = flips.split('|');
    for (const [at, figure] of model.getAinModelInfo(models).entries()) {
      if (!holders[at]) continue;
      model.setAinModel(figure, holders[at]);
      if (flags[at] === '1') holders[at].scaleX *= -1;
    }
  }

  /** Before the player has joined a camp, neither totals nor the leader are told. */
  draw(): void {
    const { MyCamp = 0, AScore = 0, BScore = 0 } = this.vote?.model.getActData() ?? {};
    const isIn = MyCamp > 0;
    for (const join of [this.join1, this.join2]) join.active = !isIn;
    for (const label of [this.score1, this.score2]) label.node.active = isIn;
    this.score1.string = String(AScore);
    this.score2.string = String(BScore);
    this.lead1.active = isIn && AScore > BScore;
    this.lead2.active = isIn && AScore < BScore;
    this.mine1.active = MyCamp === 1;
    this.mine2.active = MyCamp === 2;
  }

  joinFirst(): void {
    this.join(1);
  }

  joinSecond(): void {
    this.join(2);
  }

  canvass(): void {
    const { actId = 0, model } = this.vote ?? {};
    if (model?.getCamp()) model.doShout(actId, model.getCamp());
    else MsgToast.Show('请选择加入阵营');
  }

  private join(camp: number): void {
    const { actId = 0, model, net } = this.vote ?? {};
    if (model?.getCamp()) MsgToast.Show('当前期已加入阵营');
    else if (model?.getActData()) net?.sendCSelectCamp(actId, camp);
  }
}
