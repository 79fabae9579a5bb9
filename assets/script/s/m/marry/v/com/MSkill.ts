/*
 * Shows one skill in detail and sends the request to activate or raise it. Opening, choosing
 * another skill and the subscribed events all lead to `refrData`, which finds the skill in the
 * model, turns it into a `SkillStep` and draws it. `raise` works from the step last drawn.
 */
import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { CostRow } from '#s/com/v/CostRow';
import { WedSkill } from '../../ids';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { type SkillStep, skillStep, skillsOf } from '../../steps';
import { GREEN, RED, say } from './helpers';
import { MarSklIt } from './MarSklIt';

/** One skill of the ring or of a token: its effect, condition and cost. */
export class MSkill extends WinSm<WinFS1> {
  row!: Node;
  skillName!: Label;
  titles: Label[] = [];
  texts: Label[] = [];
  second!: Node;
  cost!: CostRow;
  btnAct!: Node;
  btnUp!: Node;
  n_Full!: Node;

  private skillId = 0;
  private type = WedSkill.common;
  private skillData?: SkillStep;

  override onShow([skillId, type]: [number, WedSkill]): void {
    // Set before `changeSele`, whose refresh reads it to pick the list of skills.
    this.type = type;
    this.addEach([EId.On_Marry_RingUp, EId.On_Bag_Item_Change, EId.On_WedTokenSkills], () => this.refrData());
    this.changeSele(skillId);
  }

  changeSele(skillId: number): void {
    this.skillId = skillId;
    this.refrData();
  }

  raise(): void {
    const { skillData, skillId, type } = this;
    if (!skillData) return;
    // `skillData` is the step held at the press, so the message still says activated if a refresh
    // has already replaced the field with level 1.
    const then = { done: () => say(skillData.level ? '升级成功' : '激活成功') };
    // An unmet condition is reported before the cost is checked. A step without a cost, such as
    // activating a token skill, goes straight to the request.
    if (skillData.refusal) say(skillData.refusal);
    else if (skillData.cost && !this.cost.ensure(1)) return;
    else if (type === WedSkill.token) MarryN.I.CSWedTSkillLevelUp(MarryM.I.Token_Id, skillId, 0, then);
    else MarryN.I.CSWedRingSkillLevUp(skillId, type, 0, then);
  }

  private refrData(): void {
    for (const cell of MarSklIt.fillRow(this.row, this.type, true)) cell.n_sel.active = cell.skillId === this.skillId;
    const skill = skillsOf(this.type).find(({ I }) => I === this.skillId);
    if (skill) this.upData(skillStep(this.type, skill));
  }

  private upData(step: SkillStep): void {
    const { name, level, isTop, effect, next, isMet, cost, isReady } = step;
    this.skillData = step;
    this.skillName.string = `${name} Lv.${level}`;
    // At level 0 the same two texts hold the first level's effect and the activation condition, so
    // the titles change with them.
    [this.titles[0].string, this.titles[1].string] = level ? ['当前效果', '下级效果'] : ['激活效果', '激活条件'];
    [this.texts[0].string, this.texts[1].string] = [effect, next];
    this.texts[1].node.color = isMet ? GREEN : RED;
    this.second.active = !isTop;
    this.n_Full.active = isTop;
    // At the top neither button shows, and `n_Full` takes their place.
    this.btnAct.active = !level && !isTop;
    this.btnUp.active = level > 0 && !isTop;
    for (const button of [this.btnAct, this.btnUp]) button.need('red').active = isReady;
    this.cost.node.active = Boolean(cost);
    if (cost) this.cost.setData(cost.id, cost.num);
  }
}
