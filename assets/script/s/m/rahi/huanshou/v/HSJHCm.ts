import { Label, type Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { Items2String } from '#m/uts/itemTexts';
import { num3char } from '#m/uts/numbers';
import { showDarkRainBow } from '#m/uts/rainbow';
import { inGreen } from '#m/uts/tints';
import { withChildView } from '#s/com/childView';
import { ItemNeed } from '#s/com/v/ItemNeed';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { HSData } from '#types/proto';
import { HSLine, HSSkillType } from '../../ids';
import { HSM } from '../HSM';
import { HSN } from '../HSN';
import { lineLevel, nextStep } from '../rules';
import { HSDGet, NEW_FORM } from './com/HSDGet';
import { HSskIm } from './com/HSskIm';

const LINES = {
  [HSLine.evolution]: {
    verb: '进化',
    unit: '代',
    gives: '资质',
    skill: '领域主动技能进化效果',
    type: HSSkillType.active,
    badge: RId.HS_JH_Tab,
  },
  [HSLine.superEvolution]: {
    verb: '超进化',
    unit: '世',
    gives: '能力',
    skill: '超进化技能效果',
    type: HSSkillType.superEvolution,
    badge: RId.HS_CJH_Tab,
  },
};

/** The page that raises an illusion beast along one of its two lines. */
export class HSJHCm extends CmpBse {
  static Show(parent: Node, beast: HSData, line = HSLine.evolution): void {
    withChildView(parent, { name: 'HSJHCm', prefab: 'p/m/rahi/huanShou/HSJHCm', type: HSJHCm }, (page) =>
      page.init(beast, line),
    );
  }

  tNow!: Label;
  tNext!: Label;
  nLevelArrow!: Node;
  tAddsTitle!: Label;
  nAdds!: Node;
  tSkillTitle!: Label;
  nNowBox!: Node;
  nBoxArrow!: Node;
  nNextBox!: Node;
  nStep!: Node;
  nCosts!: Node;
  bUp!: Node;
  tUp!: Label;
  nFull!: Node;
  tLimit!: Label;
  tNewForm!: Label;

  private beast!: HSData;
  private line = HSLine.evolution;
  /** The super-evolution of the last reply: the record of all beasts may bring the next one ahead of its own reply. */
  private toldLevel = 0;

  override onLoad(): void {
    this.addE(EId.On_SingleHSData, this.onBeast);
  }

  init(beast: HSData, line: HSLine): void {
    if (beast.Id !== this.beast?.Id) this.toldLevel = beast.SELev;
    this.beast = beast;
    this.line = line;
    const { verb, unit, gives, skill, badge } = LINES[line];
    const level = lineLevel(beast, line);
    const step = nextStep(Config.I, beast, line);
    this.tAddsTitle.string = `${gives}进化效果`;
    this.tSkillTitle.string = skill;
    this.tUp.string = verb;
    this.tNow.string = level ? num3char(level) + unit : `未${verb}`;
    this.tNext.string = num3char(level + 1) + unit;
    this.nLevelArrow.active = this.tNext.node.active = Boolean(step);
    this.drawAdds(level);
    this.drawSkills(level);

    this.nFull.active = !step;
    this.tLimit.string = step?.limit ?? '';
    this.nStep.active = Boolean(step && !step.limit);
    if (step && !step.limit) ItemNeed.ShowList(this.nCosts, Items2String(step.cost));
    if (beast.Id === HSM.I.attached?.Id) RedDot.Add(badge, this.bUp);
    else RedDot.Rm(this.bUp);
    const formAt = HSM.I.gHSJhLockAniLev();
    const isAwaited = line === HSLine.superEvolution && level < formAt;
    this.tNewForm.string = isAwaited ? `超进化${num3char(formAt)}世可解锁新形象` : '';
  }

  onUp(): void {
    const step = nextStep(Config.I, this.beast, this.line);
    if (!step || step.limit) MsgToast.Show(step?.limit ?? '幻兽已满级');
    else if (!ensure(step.cost)) return;
    else if (this.line === HSLine.evolution) HSN.I.s_HSELev(this.beast.Id);
    else HSN.I.s_HSSELev(this.beast.Id);
  }

  private onBeast(data: HSData): void {
    if (data.Id !== this.beast.Id) return;
    if (HSM.I.gHSJhLockAniState(data.SELev, this.toldLevel)) HSDGet.Show({ data, num: 0, type: NEW_FORM });
    this.toldLevel = data.SELev;
    this.init(data, this.line);
  }

  private drawAdds(level: number): void {
    const compare = this.line === HSLine.evolution ? HSM.I.gElevZizhiAdd : HSM.I.gSElevAbilityAdd;
    const { allMap, addMap } = compare(level + 1, this.beast.IId);
    showEach(this.nAdds, [...new Map([...allMap, ...addMap])], (line, [id, { n }]) => {
      const rise = addMap.get(id)?.v;
      line.need('text', RichText).string = `${n} ${allMap.get(id)?.v ?? 0}${rise ? inGreen(`+${rise}`) : ''}`;
    });
  }

  private drawSkills(level: number): void {
    const model = HSM.I;
    const { line } = this;
    const { verb, unit } = LINES[line];
    const rising = model.gNextJHLev(level, model.gJHSkillUpLev(level, line), line);
    const risesNow = rising === level + 1;
    const isDormant = line === HSLine.superEvolution && level === 0;
    this.drawBox(this.nNowBox, level, isDormant);
    this.nNextBox.active = this.nBoxArrow.active = rising !== undefined;
    this.nNextBox.need('skill').active = risesNow;
    this.nNextBox.need('later', Label).string = risesNow
      ? ''
      : `${verb}${rising}${unit}时可${level ? '再次提升' : '激活'}`;
    if (risesNow) this.drawBox(this.nNextBox, isDormant ? 0 : level + 1, false);
  }

  private drawBox(box: Node, lineAt: number, isInactive: boolean): void {
    const model = HSM.I;
    const { beast, line } = this;
    const kind = model.gHSCfg(beast.IId);
    if (!kind) return;
    const { id } = model.gHsActiveSkill(kind, line);
    const level = model.gJHSkillUpLev(lineAt, line);
    const { skillName, Quality, desc } = model.gJHSkillInfo(id, level);
    box
      .need('skill/HSskIm', HSskIm)
      .init(LINES[line].type, id, level, { beast, isInactive, isMute: box === this.nNextBox });
    showDarkRainBow(skillName, box.need('skill/name', Label), Quality);
    box.need('skill/desc', RichText).string = desc;
  }
}
