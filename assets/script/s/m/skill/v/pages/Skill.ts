import { instantiate, type Label, lerp, type Node, type RichText } from '#engine';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Attr } from '#s/com/attr/Attribute';
import { attrKey } from '#s/com/attr/attrKinds';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { showFigure } from '#s/m/role/showFigure';
import { canRaise, mayRise, skillCost } from '../../costs';
import { SkillM, type UserSkill } from '../../SkillM';
import { SkillN } from '../../SkillN';
import { SkilIm } from './SkilIm';

const ALL_SKILLS = 0;
/** From cell to cell, with the name's plate below it. */
const CELL_PITCH = 124;

const marked = (text: string) => text.replace(/\d+(\.\d+)?%?/g, '<color=#12a710>$&</c>');
const worthOf = ({ Id, Level, FightValue }: UserSkill) => FightValue + SkillM.I.fvAttach(Id, Level);

function hindrance(skill: UserSkill): string {
  if (!skill.Active) return `角色达到${SkillM.I.gcond(skill.Id)}级开启`;
  return skillCost(skill) ? '技能等级不能超过角色等级' : '已达到最高等级';
}

/** The skills page: the role among its skills, and the raising of the chosen one. */
export class Skill extends CmpBse {
  cells: SkilIm[] = [];
  figure!: Node;
  power!: ZhanLiNode;
  skillName!: Label;
  now!: RichText;
  next!: RichText;
  attrs!: AttrBlock;
  cost!: CostRow;
  /** Why the chosen skill cannot rise. */
  reason!: Label;

  private chosenId = 0;

  private get chosen(): UserSkill | undefined {
    const skills = SkillM.I.gUSkl();
    return skills.find(({ Id }) => Id === this.chosenId) ?? skills[0];
  }

  override start(): void {
    this.makeRoomFor(SkillM.I.gUSkl().length);
    for (const cell of this.cells) UIMgr.I.clk(cell.node, () => this.choose(cell.getSkl()), this);
    this.addEach([EId.On_Role_Skill_Change, EId.On_RoleAttr_Change], this.refUi);
    this.chosenId = SkillM.I.gUSkl().find(canRaise)?.Id ?? 0;
    this.refUi();
  }

  /** The page outlives the windows that lie over it, where the role may dress. */
  override onEnable(): void {
    showFigure(this.figure, AiaMgr.I.getMeRoleNode(), false);
  }

  refUi(): void {
    const skills = SkillM.I.gUSkl();
    const chosen = this.chosen;
    for (const [index, cell] of this.cells.entries()) {
      const skill = skills.at(index);
      cell.stData(skill);
      cell.stSel(skill === chosen);
      RedDot.add1(cell.node, null, skill !== undefined && canRaise(skill));
    }
    this.power.updateFP(skills.reduce((sum, skill) => sum + (skill.Active ? worthOf(skill) : 0), 0));
    if (chosen) this.showDetails(chosen);
  }

  raise(): void {
    if (this.chosen) this.ask(this.chosen, this.chosen.Id);
  }

  raiseAll(): void {
    const learnt = SkillM.I.gUSkl().filter(({ Active }) => Active);
    const [lowest] = learnt.sort((a, b) => a.Level - b.Level);
    if (lowest) this.ask(lowest, ALL_SKILLS);
  }

  /** A job may have more skills than the layout has places. Then the rows between the first and the last move closer together. */
  private makeRoomFor(count: number): void {
    const { cells } = this;
    if (count <= cells.length) return;
    const places = cells.map(({ node: { x, y } }) => ({ x, y }));
    const [top, bottom] = [places[0].y, places[places.length - 1].y];
    while (cells.length < count) {
      const node = instantiate(cells[0].node);
      node.name = `skill${cells.length}`;
      cells[0].node.parent?.addChild(node);
      cells.push(node.need('', SkilIm));
    }
    const lastRow = Math.ceil(count / 2) - 1;
    for (const [index, { node }] of cells.entries()) {
      const row = Math.floor(index / 2);
      const isEnd = row === 0 || row === lastRow;
      node.x = places[(index % 2) + (isEnd ? 0 : 2)].x;
      node.y = lerp(top, bottom, row / lastRow);
      node.scale = Math.min(1, (top - bottom) / lastRow / CELL_PITCH);
    }
  }

  private ask(first: UserSkill, skillId: number): void {
    const cost = skillCost(first);
    if (!cost || !mayRise(first)) MsgToast.ShowWithColor(hindrance(first));
    else if (ensure(cost)) SkillN.I.cSkillUp(skillId, (risen) => this.isValid && this.celebrate(risen));
  }

  private celebrate(risen: readonly number[]): void {
    for (const cell of this.cells) if (risen.includes(cell.getSkl()?.Id ?? 0)) cell.pAnim();
  }

  private choose(skill: UserSkill | null): void {
    if (skill) this.chosenId = skill.Id;
    else MsgToast.ShowWithColor('该技能暂未开放');
    this.refUi();
  }

  private showDetails(skill: UserSkill): void {
    const { Id, Name, Level, Active, Desc, AttrType } = skill;
    const cost = Active ? skillCost(skill) : undefined;
    const at = (level: number) => ({ attrs: [Attr.of(attrKey(AttrType), SkillM.I.uAtrVle(Id, level))] });
    this.skillName.string = Active ? `${Name} ${Level}级` : Name;
    this.now.string = marked(Desc);
    this.next.string = cost ? `下一级：${marked(SkillM.I.gDesc(Id, Level + 1))}` : '';
    this.attrs.show(at(Level), cost && at(Level + 1));
    this.cost.node.active = mayRise(skill);
    this.reason.node.active = !mayRise(skill);
    this.reason.string = hindrance(skill);
    if (cost) this.cost.setData(cost.id, cost.num);
  }
}
