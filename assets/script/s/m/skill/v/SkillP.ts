import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { LockMark } from '#s/com/LockMark';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { offerAnchors, pointAt, pointBack } from '#s/m/role/guiding';
import { SkillFn } from '../ids';

export const SKILL_PAGES = [
  { title: '技能', prefabName: 'p/m/skill/skill/Skill', opensWith: SkillFn.skills, badge: RId.Role_SkBtn },
  { title: '仙术', prefabName: 'p/m/skill/magic/Magic', opensWith: SkillFn.magic, badge: RId.Role_XianBtn },
  { title: '天赋', prefabName: 'p/m/skill/talent/Talent', opensWith: SkillFn.talents, badge: RId.Role_TalenBtn },
  { title: '炼体', prefabName: 'p/m/skill/lianti/LianTi', opensWith: SkillFn.body, badge: RId.Role_LtBtn },
];

/** The skills tab of the role window: switches between its four pages, of which only the shown one exists. */
export class SkillP extends CmpBse {
  btnArr: Node[] = [];
  selArr: Node[] = [];
  ndArr: Node[] = [];
  _tab = -1;

  override start(): void {
    for (const [index, button] of this.btnArr.entries()) {
      UIMgr.I.clk(button, () => this.selTab(index), this);
      RedDot.Add(SKILL_PAGES[index].badge, button);
      LockMark.Add(SKILL_PAGES[index].opensWith, button);
    }
    offerAnchors(this.Do());
  }

  /** A jump to a closed page shows the first, so that the tab is never empty. */
  stData(index: number): void {
    if (!(index in SKILL_PAGES)) return;
    this.selTab(index);
    if (this._tab < 0 && index > 0) this.selTab(0);
  }

  selTab(index: number): void {
    const { title, prefabName, opensWith } = SKILL_PAGES[index];
    if (!OpenLmtM.CalcLimit(opensWith)) return;
    Views.RoleUI.I?.winframe.setTitle(title);
    if (index === this._tab) return;
    this._tab = index;
    for (const [other, holder] of this.ndArr.entries()) {
      holder.active = this.selArr[other].active = other === index;
      holder.clearChildren();
    }
    const parent = this.ndArr[index];
    // The player may have switched away and back while it loaded.
    const callFunc = (page: Node) => (this._tab !== index || parent.childrenCount > 1) && page.destroy();
    UIMgr.I.createUi({ prefabName, parent, callFunc });
  }

  Do(flag = 0): GA[] {
    const index = SKILL_PAGES.findIndex(({ opensWith }) => opensWith === GuideM.I.funcId);
    if (flag || index <= 0) return [];
    const { title, opensWith } = SKILL_PAGES[index];
    const button = pointAt(this.btnArr[index], title);
    return opensWith === SkillFn.magic ? [button, pointBack(Views.RoleUI.I?.winframe, { NCom: true })] : [button];
  }
}
