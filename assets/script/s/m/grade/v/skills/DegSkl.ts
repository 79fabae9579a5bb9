import { Label, type Node, type RichText, type TouchEvent } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { CostRow } from '#s/com/v/CostRow';
import { ProtoId } from '#types/proto';
import { GradeM } from '../../GradeM';
import type { CompanionRecord } from '../../records';
import { DeSkIt } from '../cells/DeSkIt';
import { companionPage, linePage, type SkillDetail, type SkillPage } from './skillPages';

type Owner = { type: number; ZVInfo?: CompanionRecord };
type Args = [owner: Owner, index?: number, forceUpSkin1?: boolean, forceUpSkin2?: boolean];

const WEAPON_INDEX = -1;

/** The skills of a line, a spirit companion or its weapon: choose one, activate it, raise it. */
export class DegSkl extends WinSm<WinFS1> {
  /** Index -1 is the spirit weapon's skill. The flags say that a skin replaces the companion's skills, or the weapon's. */
  static Show(...args: Args): void {
    const [{ type, ZVInfo }, index] = args;
    const companion = index === WEAPON_INDEX ? '灵武' : 'Zorvan';
    const title = `${ZVInfo ? companion : GradeM.I.getGradeTypeName(type)}技能`;
    UIMgr.I.showWinFSmall1<DegSkl>({ prefabName: 'p/m/grade/DegSkl', title }, ...args);
  }

  btn_skills: Node[] = [];
  node_selected: Node[] = [];
  txtName!: Label;
  txtNameDesc!: RichText;
  txtCurrEffectTitle!: Label;
  txtCurrEffect!: RichText;
  nextBlock!: Node;
  txtNextEffectTitle!: Label;
  txtNextEffect!: RichText;
  nodeMax!: Node;
  cost!: CostRow;
  actNd!: Node;
  btn_ShengJie!: Node;
  richTips!: Label;

  selectedIndex = 0;

  protected page!: SkillPage;

  override onShow([{ type, ZVInfo }, index = 0, forceUpSkin1 = false, forceUpSkin2 = false]: Args): void {
    const isWep = index === WEAPON_INDEX;
    this.page = ZVInfo ? companionPage(ZVInfo, { isWep, forceUpSkin1, forceUpSkin2 }) : linePage(type);
    this.selectedIndex = Math.max(0, index);
    this.addEach([EId.On_UserGrade, EId.On_Bag_Item_Change], this.updateSkill);
    E.I.hear(ProtoId.S2CZVSkillLevelUp_ID, this.updateSkill, this);
    E.I.hear(ProtoId.S2CZVLWSkillLevelUp_ID, this.updateSkill, this);
    this.updateSkill();
  }

  onClickSkill({ currentTarget }: TouchEvent): void {
    this.selectedIndex = this.btn_skills.indexOf(currentTarget);
    this.updateSkill();
  }

  updateSkill(): void {
    const skills = this.page.skills();
    for (const [index, button] of this.btn_skills.entries()) {
      button.active = index in skills;
      this.node_selected[index].active = index === this.selectedIndex;
      if (skills[index]) this.page.drawCell(button.need('DeSkIt', DeSkIt), skills[index]);
    }
    const skill = skills[this.selectedIndex];
    if (!skill) return;
    this.drawDetail(this.page.detail(skill));
    if (this.cost.node.active) this.cost.setData(skill.nItem, skill.nNum);
  }

  onLevelUp(): void {
    const skill = this.page.skills()[this.selectedIndex];
    if (skill) this.page.raise(skill);
  }

  private drawDetail({
    name,
    description = '',
    first,
    second,
    activation,
    showsCost,
    isRed,
    notice = '',
  }: SkillDetail) {
    this.txtName.string = name;
    this.txtNameDesc.node.active = description !== '';
    this.txtNameDesc.string = description;
    [this.txtCurrEffectTitle.string, this.txtCurrEffect.string] = first;
    this.nextBlock.active = Boolean(second);
    if (second) [this.txtNextEffectTitle.string, this.txtNextEffect.string] = second;
    this.nodeMax.active = !second;
    this.richTips.node.active = notice !== '';
    this.richTips.string = notice;
    this.cost.node.active = showsCost && !notice;
    this.actNd.active = Boolean(activation) && !notice;
    this.actNd.need('Label', Label).string = activation ?? '';
    this.btn_ShengJie.active = Boolean(second) && !activation && !notice;
    for (const button of [this.actNd, this.btn_ShengJie]) button.need('img_hongdian').active = isRed;
  }
}
