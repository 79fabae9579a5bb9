import type { EditBox, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { CfgModM, type SkillIds } from './CfgModM';
import { CFG_TAB, CusCfg } from './CusCfg';

const isId = (text: string) => /^\d+$/.test(text);

/** The configuration browser's search page. */
export class CfgSeach extends CmpBse {
  EB_Box1!: EditBox;
  EB_Box2!: EditBox;
  EB_Box3!: EditBox;
  EB_Box4!: EditBox;
  EB_Box5!: EditBox;
  btn_search1!: Node;
  btn_search2!: Node;
  btn_search3!: Node;
  btn_search4!: Node;
  btn_search5!: Node;
  btn_search6!: Node;

  override start(): void {
    const model = CfgModM.I;
    const { skills, buffs, templates } = CFG_TAB;
    this.bind(this.btn_search1, this.EB_Box1, skills, (text) => model.getSkillByPet(text));
    this.bind(this.btn_search2, this.EB_Box2, skills, (text) => model.getSkillBySkin(text));
    this.bind(this.btn_search3, this.EB_Box3, buffs, (text) => model.getBuffByEffect(text));
    this.bind(this.btn_search4, this.EB_Box4, skills, (text) => (isId(text) ? text : model.getSkillBySkill(text)));
    this.bind(this.btn_search5, this.EB_Box5, buffs, (text) => (isId(text) ? model.getBuffByBuffId(text) : []));
    UIMgr.I.clk(this.btn_search6, () => CusCfg.I?.jumpTab(templates), this);
  }

  private bind(button: Node, box: EditBox, tab: number, find: (text: string) => SkillIds): void {
    const search = () => {
      const text = box.string.trim();
      const found = text && find(text);
      if (found.length > 0) CusCfg.I?.jumpTab(tab, found);
      else MsgToast.Show('无效的搜索');
    };
    UIMgr.I.clk(button, search, this);
  }
}
