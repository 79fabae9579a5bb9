import type { Label, Node, RichText, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { showDarkRainBow } from '#m/uts/rainbow';
import { inGreen } from '#m/uts/tints';
import type { BgItem } from '#s/com/item/BgItem';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { ItemNeed } from '#s/com/v/ItemNeed';
import type { SkItem } from '#s/com/v/SkItem';
import type { HeldItem } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { SkillM } from '#s/m/skill/SkillM';
import { EqDevN } from '../../EqDevN';
import { DivineStep, ForgedQuality, ForgeTab, PARTS } from '../../kinds';
import { EqpDev } from '../EqpDev';
import { PartPage, type SlotLook } from '../PartPage';

const AS_FORGED = 11;
const BUTTON_TEXTS = { [DivineStep.activate]: '激活', [DivineStep.level]: '升级', [DivineStep.grade]: '升阶' };

/** The divine forge: activates a gilded part, then raises it by levels and grades, which strengthen its god skill. */
export class EqpSDuan extends PartPage {
  rank!: Label;
  /** Before the activation: the piece as it is, beside what it will be. */
  before!: Node;
  leftItem!: BgItem;
  attrs!: AttrBlock;
  skill!: SkItem;
  godSkill!: Node;
  skillName!: Label;
  skillNow!: RichText;
  skillJT!: Node;
  skillNext!: RichText;
  /** While the gilding is too low. */
  SpriteNo!: Node;
  sprNo_lab!: RichText;
  subTabs: Toggle[] = [];
  subTabRow!: Node;
  /** The cost and the button. */
  btnAllNode!: Node;
  rwdNode!: Node;
  btn_uplv!: Node;
  lab_uplv!: Label;
  labtishi!: RichText;
  sprFull!: Node;

  protected override centerSource = AS_FORGED;
  protected override readonly needsWorn = true;
  private upState = DivineStep.level;

  private get step(): DivineStep {
    return this.forge.divine.sSDLvinfo(this.selPart) ? this.upState : DivineStep.activate;
  }

  private get cost(): string {
    const { forge, selPart } = this;
    const { Level, Grade } = forge.divine.divineOf(selPart);
    return this.step === DivineStep.grade
      ? forge.divine.getGradeSDuanCost(selPart, Grade + 1)
      : forge.divine.getLvSDuanCost(selPart, Level + 1);
  }

  protected override begin(): void {
    this.addEach([EId.On_EquipShenDuanActive, EId.On_EquipShenDuanLev, EId.On_EquipShenDuanGrade], () =>
      this.celebrate(),
    );
  }

  onSubTab({ node }: Toggle): void {
    this.upState = node.name === '0' ? DivineStep.level : DivineStep.grade;
    this.drawSoon();
  }

  raise(): void {
    if (ensure(this.cost)) EqDevN.I.CShenDuan(this.selPart, this.step);
  }

  toGilding(): void {
    EqpDev.Show(ForgeTab.gilding, 0, this.selPart);
  }

  protected slotOf(part: number, piece: HeldItem | null): SlotLook {
    const { forge } = this;
    return piece
      ? {
          caption: forge.divine.gSdShowLv(part).replace('神锻', ''),
          isRed: forge.divine.gSDLvRed(part) || forge.divine.gSDGradeRed(part),
        }
      : {};
  }

  protected override nameQuality(): number {
    return ForgedQuality.rainbow;
  }

  protected drawPart(part: number, piece: HeldItem | null): number {
    const { forge, step } = this;
    const isOpen = forge.divine.isDivineOpen(part);
    const isActive = step !== DivineStep.activate;
    const hint = this.limitHint(part);
    const { Level, Grade } = forge.divine.divineOf(part);
    const isAtTop = step === DivineStep.grade ? Grade >= forge.divine.gSDMaxGrade() : Level >= forge.divine.gSDMaxLv();
    this.rank.string = isActive ? forge.divine.gSdShowLv(part) : '';
    this.before.active = piece !== null && isOpen && !isActive;
    this.showPiece(this.leftItem, piece);
    this.attrs.node.active = this.godSkill.active = isOpen;
    if (isOpen) {
      this.drawAttrs(part, isActive);
      this.drawSkill(part);
    }

    this.SpriteNo.active = !isOpen;
    this.sprNo_lab.string = `装备需要达到<color=#F16E31>镀金${forge.divine.gSdLimitByDjLv()}级</c>才能进行神锻`;
    this.subTabRow.active = isOpen && isActive;
    this.sprFull.active = isOpen && isAtTop;
    this.labtishi.node.active = isOpen && hint !== '';
    this.labtishi.string = hint;
    this.btnAllNode.active = isOpen && !isAtTop && !hint;
    if (this.btnAllNode.active) ItemNeed.ShowList(this.rwdNode, this.cost);
    this.lab_uplv.string = BUTTON_TEXTS[step];

    const dots = [forge.divine.gSDLvRed(part), forge.divine.gSDGradeRed(part)];
    for (const [at, { node }] of this.subTabs.entries()) RedDot.add1(node, null, dots[at]);
    RedDot.add1(this.btn_uplv, null, dots[Number(step === DivineStep.grade)]);
    const worn = PARTS.filter((each) => forge.isWearPartEqp(each));
    return worn.reduce((sum, each) => sum + (forge.divine.gSDAttr(each, 0, 0, true)?.fightValue ?? 0), 0);
  }

  /** Levels and grades take turns. Empty while nothing is in the way. */
  private limitHint(part: number): string {
    const { forge } = this;
    const { Level, Grade } = forge.divine.divineOf(part);
    const hint = (needed: string, then: string) => `神锻装备提升到${inGreen(needed)},可继续${then}`;
    if (this.step === DivineStep.grade) {
      const level = forge.divine.getGradeSDLimit(part, Grade + 1);
      return Level < level ? hint(forge.divine.gSdShowLv(part, level), '升阶') : '';
    }
    const grade = forge.divine.getLvSDLimit(part, Level + 1);
    return Grade < grade ? hint(`${grade}阶`, '升级') : '';
  }

  /** Before the activation: what level 1 will give. */
  private drawAttrs(part: number, isActive: boolean): void {
    const lines = this.forge.divine.gSDAttr(part, isActive ? 0 : 1)?.attrs ?? [];
    const setAfter = (steps: number) => ({
      attrs: lines.map(({ attrtype, name, value, nValue }) => ({
        attrType: attrtype,
        name,
        value: value + steps * nValue,
      })),
    });
    this.attrs.show(setAfter(0), isActive ? setAfter(1) : null);
  }

  private drawSkill(part: number): void {
    const { forge } = this;
    const { Grade } = forge.divine.divineOf(part);
    const { skilid, skilname, skilldesc, skiicon } = forge.divine.gSkillDesc(
      part,
      Grade,
      this.step === DivineStep.activate ? 1 : 0,
    );
    const { Quality, Circle } = SkillM.I.describe(skilid) ?? {};
    const showsNext = this.step === DivineStep.grade && Grade < forge.divine.gSDMaxGrade();
    this.skill.fill({ Icon: skiicon, Quality, Circle, Active: true });
    showDarkRainBow(skilname, this.skillName, Quality);
    this.skillNow.string = skilldesc;
    this.skillJT.active = showsNext;
    this.skillNext.string = showsNext ? forge.divine.gSkillDesc(part, Grade + 1).skilldesc : '';
  }
}
