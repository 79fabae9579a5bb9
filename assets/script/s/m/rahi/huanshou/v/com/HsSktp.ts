/*
 * Opens the tip of one skill with its level and description. For an active or super evolution
 * skill of a given beast it adds the stage that raises the skill and what the skill will then do.
 * Without a beast, or for other types, that second part is hidden.
 */
import type { Label, Node, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { showRainBowStr } from '#m/uts/rainbow';
import type { HSData } from '#types/proto';
import { HSLine, HSSkillType } from '../../../ids';
import { HSM } from '../../HSM';
import { lineLevel } from '../../rules';
import type { HSskIm } from './HSskIm';

type Asked = [type: HSSkillType, skillId: number, level?: number, beast?: HSData];

/**
 * Indexed by the HSSkillType value, so the order must follow that enum.
 */
const HEADINGS = ['专属技能', '被动技能', '超进化技能', '专属被动技能', '被动技能'];

/** The tip of an illusion beast's skill. */
export class HsSktp extends CmpBse {
  static Show(...asked: Asked): void {
    UIMgr.I.showPrefab('p/m/rahi/huanShou/com/HsSktp', GmMgr.I.topUI, (node) => node.need('', HsSktp).init(...asked));
  }

  cell!: HSskIm;
  tHeading!: Label;
  tName!: Label;
  tLevel!: Label;
  rDesc!: RichText;
  nNext!: Node;
  rNext!: RichText;
  nCondition!: Node;
  tCondition!: Label;
  rCondition!: RichText;

  init(...[type, skillId, level = 0, beast]: Asked): void {
    const model = HSM.I;
    const { skillName, Quality, desc } = model.gJHSkillInfo(skillId, level);
    this.cell.init(type, skillId, level, { isMute: true });
    this.tHeading.string = HEADINGS[type];
    this.tLevel.string = level ? `等级：Lv.${level}` : '';
    showRainBowStr(skillName, this.tName, Quality);
    this.rDesc.string = desc;

    const isSuper = type === HSSkillType.superEvolution;
    const grower = isSuper || type === HSSkillType.active ? beast : undefined;
    this.nCondition.active = this.nNext.active = Boolean(grower);
    if (!grower) return;
    const line = isSuper ? HSLine.superEvolution : HSLine.evolution;
    const now = lineLevel(grower, line);
    const next = isSuper ? model.gCanUpSElevSkill(now) : model.gCanUpElevSkill(now);
    // A super evolution skill at level 0 is not active yet: the condition then tells how to
    // activate it, and the preview is hidden.
    const isDormant = isSuper && level === 0;
    this.tCondition.string = isDormant ? '激活条件' : '升级条件';
    this.rCondition.string = next ? (isSuper ? `幻兽超进化到${next}世` : `幻兽进化到${next}代`) : '已满级';
    this.nNext.active = Boolean(next) && !isDormant;
    // Here next is an evolution stage, not a skill level, so it is converted first and the
    // description looked up at the resulting level.
    if (next) this.rNext.string = model.gJHSkillInfo(skillId, model.gJHSkillUpLev(next, line)).desc;
  }
}
