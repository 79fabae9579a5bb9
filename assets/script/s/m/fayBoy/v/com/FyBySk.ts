import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { SkinsExtData } from '#types/proto';
import { LockUnit, POTENTIAL_PASSIVE, SkillCellKind } from '../../ids';
import type { SkillFayBoy } from '../../SkillFayBoy';
import { FyBSTp } from './FyBSTp';
import { FySkTp } from './FySkTp';

const UNITS: Record<number, string | undefined> = { [LockUnit.stage]: '阶', [LockUnit.star]: '星' };

/** A skill with its level, or with what opens it. A tap opens its tip. */
export class FyBySk extends CmpBse {
  skBg!: Sprite;
  iconBg!: Sprite;
  levlNd!: Node;
  levlLb!: Label;
  noLbNd!: Node;
  noLb!: Label;
  redNd!: Node;
  mainIcon!: Node;
  skinExtIcon!: Node;

  skilD: SkillFayBoy | undefined;
  _skType = SkillCellKind.level;
  _lvType = LockUnit.level;
  bBtn = true;
  skinExtD: SkinsExtData | undefined;

  stType(kind: SkillCellKind, unit: LockUnit): void {
    this._skType = kind;
    this._lvType = unit;
    this.mainIcon.active = kind === SkillCellKind.mainSkill;
  }

  stData(skill: SkillFayBoy | undefined, tappable = true, showsLevel = true, potential?: SkinsExtData): void {
    this.skilD = skill;
    this.bBtn = tappable;
    this.skinExtD = potential;
    this.node.active = Boolean(skill);
    if (!skill) return;
    const isHeld = skill.lv > 0;
    SkillIcon.I.setSprite(skill.icon, this.iconBg);
    if (this._skType !== SkillCellKind.mainSkill) setSprite(this.skBg, getBorderImg(skill.q));
    setState(this.iconBg, !isHeld);
    this.levlLb.string = String(skill.lv);
    this.levlNd.active = isHeld && showsLevel;
    this.noLb.string = isHeld ? '' : this.lockText(skill);
    this.noLbNd.active = !isHeld;
    this.skinExtIcon.active = isHeld && Boolean(potential?.Status);
  }

  sUnit(): string {
    return UNITS[this._lvType] ?? '级';
  }

  onTap(): void {
    const { skilD: skill, skinExtD: potential } = this;
    if (!this.bBtn || !skill) return;
    if (skill.type === POTENTIAL_PASSIVE) FySkTp.Show(skill.id, potential, skill.lv, POTENTIAL_PASSIVE);
    else FyBSTp.Show(skill, this._skType, this._lvType, potential);
  }

  private lockText({ openLv, suffix, type, nLimtDesc, lv2 }: SkillFayBoy): string {
    if (suffix) return `${openLv}${suffix}开启`;
    if (type === POTENTIAL_PASSIVE) return `${nLimtDesc}级`;
    return this._skType === SkillCellKind.starNode ? `${openLv}星${lv2}节点` : `${openLv}${this.sUnit()}开启`;
  }
}
