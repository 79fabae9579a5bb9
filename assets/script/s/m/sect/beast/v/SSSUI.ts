import type { Label, Node, ProgressBar } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { GuideM } from '#s/m/guide/GuideM';
import type { S2CSectGodAnimalInfo } from '#types/proto';
import { SectFn } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { ShnSIt } from '../../zongm/v/ShnSIt';
import { BeastTab } from '../ids';
import { SSSPan } from './SSSPan';

/** The god beast: its level and its skills. */
export class SSSUI extends CmpBse {
  beast!: Node;
  level!: Label;
  progress!: ProgressBar;
  progressText!: Label;
  note!: Label;
  skills!: Node;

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
    showEach(this.skills, SectM.I.trial.getSSSkills(), (cell, rows, slot) => {
      const [id = rows[0].SkillId, grade = 0] = PassiveSkills[slot]?.split(':').map(Number) ?? [];
      const { SkillQ } = rows.find(({ SK_Level }) => SK_Level === grade) ?? rows[0];
      cell.need('', ShnSIt).setData([id, grade, SkillQ], slot);
    });
  }
}
