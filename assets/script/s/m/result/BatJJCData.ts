import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { ShowBagChangeToast } from '#s/com/item/gainToasts';
import { GainNews } from '#s/com/notice/GainNews';
import { SectM } from '#s/m/sect/SectM';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import { Msg, type S2CPrizeReport } from '#types/proto';
import { BatRst } from './BatRst';
import { BatRtL } from './BatRtL';
import { BattleType, Outcome } from './kinds';

export enum ANI_TYPE {
  WIN = 1,
  FAL = 2,
  /** A sweep. */
  CLR = 4,
}

const TITLES: Record<number, string | undefined> = {
  [ANI_TYPE.WIN]: 'BatWin',
  [ANI_TYPE.FAL]: 'BatFal',
  [ANI_TYPE.CLR]: 'ClrSuc',
};
const LOSSES = [BattleType.FailZszz, BattleType.FailJJC, BattleType.FailJZJJ, BattleType.FailTianTi];

/** What the arena's result panel shows, and what follows its closing. */
export class BatJJCData {
  dataInfo: S2CPrizeReport = new Msg.S2CPrizeReport();
  battleType = BattleType.default;
  timeNum = 6;
  titleAniType = ANI_TYPE.WIN;
  titleAniRes = '';
  /** Shown in place of rewards and ranks, unless `isShowRankInfo`. */
  desStr = '';
  isShowRankInfo = true;
  btnConfirm = '确定';
  onCloseCallBack: (() => void) | null = null;
  onDestroyCallBack: (() => void) | null = null;
  /** The closing is a report point. */
  isReport = true;
  /** It is the result of a fight, whose prize is claimed and whose playback is ended. */
  endsFight = false;

  init(
    report: S2CPrizeReport,
    kind: BattleType,
    titleAniType = ANI_TYPE.WIN,
    desStr = '',
    isShowRankInfo = true,
    buttonText = '',
    timeNum = 6,
    isReport = false,
  ): this {
    const titleAniRes = this.gAniRes(titleAniType);
    this.titleAniType = titleAniType;
    this.titleAniRes = titleAniRes;
    this.desStr = desStr;
    this.isShowRankInfo = isShowRankInfo;
    this.timeNum = timeNum;
    this.isReport = isReport;
    this.dataInfo = report;
    this.battleType = kind;
    this.btnConfirm = buttonText || this.btnConfirm;
    return this;
  }

  initBat(report: S2CPrizeReport, kind: BattleType): this {
    const fought = LOSSES.includes(kind) ? ANI_TYPE.FAL : ANI_TYPE.WIN;
    const title = kind === BattleType.SuccJJCSweep ? ANI_TYPE.CLR : fought;
    this.init(report, kind, title, '', true, BatRst.I.str_btnConfirm, BatRst.I.timeNum, true);
    this.endsFight = true;
    this.onCloseCallBack = () => SetM.I.AutoHelperState && SetN.I.s_helpNext();
    if (report.FBType === BATTLE_TYPE.Family_Fight) {
      const goods = familyPrize(report.Type);
      BatRtL.I.waive(report);
      GainNews.I.list(goods.map(({ id, num }) => ({ IId: id, N: num })));
      this.onDestroyCallBack = () => goods.forEach(toastGoods);
    }
    return this;
  }

  gAniRes(kind: ANI_TYPE): string {
    return TITLES[kind] ?? '';
  }
}

function familyPrize(outcome: Outcome): ItemCount[] {
  const { FamilyWin, FamilyLose } = SectM.I.family.createFamCfg;
  return String2Items(outcome === Outcome.win ? FamilyWin : outcome === Outcome.loss ? FamilyLose : '');
}

function toastGoods({ id, num }: ItemCount): void {
  const row = Config.I.GetCfgItem(id);
  if (row) ShowBagChangeToast(num, row);
}
