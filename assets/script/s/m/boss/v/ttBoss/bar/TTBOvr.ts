import type { Label, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { ConvertNum } from '#m/uts/numbers';
import { inLime } from '#m/uts/tints';
import type { S2CTtBossFightEndReport } from '#types/proto';
import { SkyStage } from '../../../ttBoss/ids';

/** This fight's figure, the leading team's, the own team's. */
const CAPTIONS: Partial<Record<number, string[]>> = {
  [SkyStage.damage]: ['您的队伍对Boss造成伤害', '排名第一队伍对Boss累计造成伤害', '您的队伍对Boss累计造成伤害'],
  [SkyStage.hits]: ['您的队伍对Boss打击次数', '排名第一队伍对Boss累计打击次数', '您的队伍对Boss累计打击次数'],
  [SkyStage.best]: ['您的队伍对Boss造成伤害', '排名第一队伍对Boss造成最大伤害', '您的队伍对Boss造成最大伤害'],
};

/** The result of a fight in the sky tower. It closes itself. */
export class TTBOvr extends CmpBse {
  declare static readonly I: TTBOvr | null;

  static Show(report: S2CTtBossFightEndReport): void {
    createUi({
      prefabName: 'p/m/boss/ttBoss/TTBOvr',
      parent: GmMgr.I.topUI,
      callFunc: (node) => node.need('', TTBOvr).init(report),
    });
  }

  currLab!: RichText;
  firstLab!: RichText;
  myTmLab!: RichText;
  myTmRkLab!: RichText;
  closeLab!: Label;

  private count = 3;

  init({ Stage, MyNum, FirstTotalNum, MyTotalNum, MyRank }: S2CTtBossFightEndReport): void {
    const figures = [MyNum, FirstTotalNum, MyTotalNum];
    [this.currLab, this.firstLab, this.myTmLab].forEach((line, index) => {
      line.string = (CAPTIONS[Stage]?.[index] ?? '') + inLime(ConvertNum(figures[index]));
    });
    this.myTmRkLab.string = `您的队伍当前排名${inLime(MyRank)}`;
    this.closeLab.string = `关闭(${this.count})`;
  }

  override uptPerS(): void {
    if (this.count) this.closeLab.string = `关闭(${--this.count})`;
    else this.colse();
  }
}
