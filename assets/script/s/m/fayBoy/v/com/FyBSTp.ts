import type { Label, Node, RichText, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { SkinsExtData } from '#types/proto';
import { FayBoyM } from '../../FayBoyM';
import { type LockUnit, SkillCellKind } from '../../ids';
import type { SkillFayBoy } from '../../SkillFayBoy';
import { showSteps } from './potentialSteps';

const KINDS: Record<SkillCellKind, string> = {
  [SkillCellKind.level]: '基础技能',
  [SkillCellKind.stage]: '天赋技能',
  [SkillCellKind.toyMaster]: '玩具大师技能',
  [SkillCellKind.mainSkill]: '主技能',
  [SkillCellKind.skin]: '皮肤技能',
  [SkillCellKind.starNode]: '星图技能',
};

/** The tip of a skill cell: the effect now and next, and what the worn skin's potential adds. */
export class FyBSTp extends CmpBse {
  static Show(skill: SkillFayBoy, kind: SkillCellKind, unit: LockUnit, potential?: SkinsExtData): void {
    const fill = (node: Node) => node.need('', FyBSTp).stData(skill, kind, unit, potential);
    UIMgr.I.showPrefab('p/m/fayBoy/FyBSTp', GmMgr.I.topUI, fill);
  }

  sName!: Label;
  icon!: Sprite;
  iconbor!: Sprite;
  kindLb!: Label;
  now!: RichText;
  nextNd!: Node;
  next!: RichText;
  limitLb!: Label;
  skillLayout!: Node;

  stData(skill: SkillFayBoy, kind: SkillCellKind, _unit: LockUnit, potential?: SkinsExtData): void {
    const { id, name, icon, q, lv, Desc, NDesc, nLimtDesc } = skill;
    this.sName.string = name;
    this.kindLb.string = `${KINDS[kind]}  ${lv > 0 ? `Lv.${lv}` : '未开启'}`;
    SkillIcon.I.setSprite(icon, this.icon);
    setSprite(this.iconbor, getBorderImg(q));
    this.now.string = Desc;
    this.next.string = NDesc;
    this.nextNd.active = NDesc !== '';
    this.limitLb.string = NDesc ? nLimtDesc : '已满级';
    this.limitLb.node.color = NDesc ? this.color_r : this.color_g;
    showSteps(this.skillLayout, potential ? FayBoyM.I.gExtSkilList(potential, id) : []);
  }
}
