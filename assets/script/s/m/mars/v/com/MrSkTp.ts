import { Label, Layout, type Node, type RichText, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import { setState } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import type { MarsSkinSkillData } from '#s/m/grade/records';
import { SkillM } from '#s/m/skill/SkillM';
import { SkinM } from '#s/m/skin/SkinM';
import type { SkinsExtData } from '#types/proto';
import { hasReached } from '../../starRules';
import type { MarSkl } from './MarSkl';

const REACHED = '#17741a';
const AHEAD = '#8a8478';

/** The tip of a war god's skill, with the stages of the star change that strengthen it. */
export class MrSkTp extends CmpBse {
  /** Takes the arguments of `upUi`. */
  static Show(...args: Parameters<MrSkTp['upUi']>): void {
    UIMgr.I.showPrefab('p/m/mars/MrSkTp', GmMgr.I.topUI, (node) => node.need('', MrSkTp).upUi(...args));
  }

  panel!: Node;
  icon!: MarSkl;
  lbl_sName!: Label;
  lbl_sType!: Label;
  lbl_cur!: RichText;
  stageBlock!: Node;
  goldCNode!: Node;

  override onLoad(): void {
    popIn(this.panel);
  }

  upUi(skill: MarsSkinSkillData, line?: SkinsExtData | null, isActive = true): void {
    this.icon.upUi(skill, false, line, isActive);
    this.lbl_sName.string = skill.name;
    this.lbl_sType.string = isActive ? '主动技能' : '被动技能';
    this.lbl_cur.string = skill.desc;
    const stages = line?.Status ? SkillM.I.gGoldChaSKillLi(line, skill.id).filter((row) => row.ShowSkilDesc) : [];
    this.stageBlock.active = stages.length > 0;
    showEach(this.goldCNode, stages, (row, { GCGrade, GCLevel, ShowSkilDesc }) => {
      const mark = row.need('mark', Sprite);
      const words = row.need('words', Label);
      const isReached = hasReached(line, GCGrade, GCLevel);
      SkinM.I.skinExtIcon(mark, GCGrade, FuncType.Warrior);
      setState(mark, !isReached);
      words.string = ShowSkilDesc.replaceAll('，', '\n');
      words.node.color = isReached ? REACHED : AHEAD;
      row.height = Math.max(mark.node.height, words.node.height) + 8;
    });
    Layout.updateTree(this.panel);
  }
}
