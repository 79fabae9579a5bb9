import type { Label, Node, ProgressBar } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { GuideM } from '#s/m/guide/GuideM';
import type { S2CSectGodAnimalInfo } from '#types/proto';
import { SectFn } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import type { ShnSIt } from '../../zongm/v/ShnSIt';
import { BeastTab } from '../ids';
import { SSSPan } from './SSSPan';

/** The god beast: its level and its skills. */
export class SSSUI extends CmpBse {
  beast!: Node;
  level!: Label;
  progress!: ProgressBar;
  progressText!: Label;
  note!: Label;
  skills: ShnSIt[] = [];

  override onLoad(): void {
    this.addE(EId.On_Sect_SSInfo, this.initUID);
    SectM.I.trial.showSS(this.beast, 1);
  }

  override start(): void {
    if (GuideM.I.funcId === SectFn.godBeast && !GuideM.I.getTaskS()) E.I.onE(EId.On_XSYD, [this.Do()]);
  }

  override onEnable(): void {
    this.refreshUI();
  }

  refreshUI(): void {
    SectN.I.cSGAI();
  }

  Do() {
    return { Node: SSSPan.I?.winframe.btns[BeastTab.trial], tips: '神兽试炼', ren: 1 };
  }

  initUID({ level, Num, PassiveSkills }: S2CSectGodAnimalInfo): void {
    const layers = SectM.I.trial.getSSFreshData().length;
    this.level.string = `${level}级`;
    this.progress.node.active = Num < layers;
    this.progress.progress = Num / layers;
    this.progressText.string = `${Num}/${layers}`;
    this.note.node.active = Num >= layers;
    this.note.string = SectM.I.trial.gTotleLVCfg() <= level ? '神兽已满级' : '本次试炼结束后神兽即可升级';
    const slots = SectM.I.trial.getSSSkills();
    for (const [slot, cell] of this.skills.entries()) {
      const rows = slots[slot];
      cell.node.active = Boolean(rows);
      if (!rows) continue;
      const [id = rows[0].SkillId, grade = 0] = PassiveSkills[slot]?.split(':').map(Number) ?? [];
      cell.setData([id, grade, (rows.find(({ SK_Level }) => SK_Level === grade) ?? rows[0]).SkillQ], slot);
    }
  }
}
