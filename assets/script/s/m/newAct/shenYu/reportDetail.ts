/** The detail of a report, whose buttons lead to what it tells of. */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import type { SmallOptions } from '#m/ui/windowOptions';
import { isLimitLinkTo, limitLinkToHandler } from '#s/com/item/sourceLinks';
import { BagWindowTab } from '#s/m/bag/ids';
import { MailFn, MailPage } from '#s/m/mail/ids';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { isBuilt, openBig } from '#s/uts/openBig';
import type { SZReport } from '#types/proto';
import { EventInvoke } from './EventInvoke';
import { goToGridByTl } from './gridRules';
import { ReportKind } from './ids';
import { cellOf } from './main/domainMap';
import { ShenYM } from './ShenYM';

type Frame = Pick<SmallOptions, 'btnType' | 'btnConfirm' | 'btnCancel'>;

const SIZE = { width: 650, height: 441 };

/** Runs inside the domain: now, or once the player is there. */
function inside(go: () => void): void {
  if (ShenYM.I.isShow) go();
  else ShenYM.I.enterShenYu(new EventInvoke(go));
}

/** A lost altar: to it, while its map is the present one, and to whoever took it. */
function getSYRtDtAltrInfo({ LeftButtonParams: [enemy], RightButtonParams: [block, stage] }: SZReport): Frame {
  const showEnemy = () => showPlayer(Number(enemy), 'shenyu');
  const showAltar = () => {
    if (stage) goToGridByTl(cellOf(Number(block)), Number(stage));
    else inside(() => E.I.onE(EId.On_SYMap_MoveToGridPos, Number(block)));
  };
  return {
    btnType: MsgBoxBtnType.Close_Cancel_Confirm,
    btnCancel: { text: '查看敌方', func: () => inside(showEnemy) },
    btnConfirm: { text: '查看神坛', func: showAltar },
  };
}

const goAndSee = (go: () => void): Frame => ({
  btnType: MsgBoxBtnType.Confirm,
  btnConfirm: {
    text: '去查看',
    func: () => {
      E.I.onE(EId.On_SY_CloseReptView);
      go();
    },
  },
});

const getSYRtDtRewardInfo = () =>
  goAndSee(() => {
    if (ShenYM.I.isShow) MsgToast.Show('当前已在神域中');
    else ShenYM.I.enterShenYu();
  });

const getSYRtDtLMKillEliteInfo = () =>
  goAndSee(() => {
    const { mail } = BagWindowTab;
    const open = () => openBig({ prefabName: UI_PH.BagUI, selectedIndex: mail }, mail, MailPage.mails);
    if (isLimitLinkTo(MailFn.mail)) limitLinkToHandler(open, '邮件');
    else open();
  });

export function showSYRtDt(id: number): void {
  const report = ShenYM.I.reports.getReportsById(id);
  if (!report || !isBuilt(UI_PH.SYRtDt)) return;
  const frame =
    report.ReportTplId === ReportKind.altar
      ? getSYRtDtAltrInfo(report)
      : report.ReportTplId === ReportKind.eliteKill
        ? getSYRtDtLMKillEliteInfo()
        : getSYRtDtRewardInfo();
  UIMgr.I.showWindowFrameSmall({ prefabName: UI_PH.SYRtDt, size: SIZE, ...frame }, id);
}
