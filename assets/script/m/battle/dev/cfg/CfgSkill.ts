import type { Node } from '#engine';
import { CfgModM, type SkillIds, type SkillRecord } from './CfgModM';
import { CfgSKItm } from './CfgSKItm';
import { ResultPage } from './ResultPage';

/** The configuration browser's list of skills. */
export class CfgSkill extends ResultPage {
  skill_str: SkillIds | null = null;
  SKill_List: SkillRecord[] = [];

  SKillId(ids?: SkillIds | null): void {
    if (!ids) return;
    this.skill_str = ids;
    this.SKill_List = CfgModM.I.getAllSkillInfo(ids);
    this.showRows(this.SKill_List.length);
  }

  renderList(row: Node, index: number): void {
    row.getComponent(CfgSKItm)?.setData(this.SKill_List[index]);
  }
}
