import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { FairyM } from '../../FairyM';
import { FairyN } from '../../FairyN';
import { showStars } from '../tips/stars';
import { skillCells } from './skillCells';

/** The page on which the chosen fairy gains stars, and with them skill levels. */
export class FaySta extends CmpBse {
  stars!: Node;
  skills!: Node;
  owned!: Node;
  attrs!: AttrBlock;
  raising!: Node;
  cost!: CostRow;
  btn_star!: Node;
  full!: Node;

  private fairyId = 0;

  upUi(fairyId: number): void {
    const model = FairyM.I;
    const entry = model.getFairyCfgById(fairyId);
    if (!entry) return;
    const star = entry.Get_Item?.S ?? 0;
    const next = model.getStarLevelD(fairyId, star + 1);
    const { Skills } = model.getFairyBattle(entry);
    this.fairyId = fairyId;
    for (const [at, cell] of skillCells(this.skills, Skills.length).entries()) cell.upUi(Skills[at], star > 0);
    showStars(this.stars, star, model.getStarMax(fairyId).length);
    this.owned.active = star > 0;
    this.raising.active = !!next;
    this.full.active = !next;
    this.attrs.show(model.getRoleAttr(entry).StarUpAttr, next && AttrModel.GetAttribute(next.Attr));
    if (next) this.cost.setData(entry.Cfg_Item.StarUpItem, next.NeedNum);
    this.btn_star.need('red').active = model.FayCanSUp(fairyId);
  }

  starUp(): void {
    if (this.cost.ensure()) FairyN.I.CSPAStarUp(this.fairyId);
  }
}
