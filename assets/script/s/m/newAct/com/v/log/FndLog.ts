import { type Label, type Node, RichText } from '#engine';
import type { ScrollViewMult } from '#m/com/ScrollViewMult';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ActM } from '#s/m/activy/ActM';
import { MulM } from '#s/m/mulCB/MulM';
import { MulN } from '#s/m/mulCB/MulN';
import { YHZYN } from '#s/m/newAct/dqd/YHZYN';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { LogOf } from '#s/m/newAct/smlRcg/kinds';
import { SmlRcgM } from '#s/m/newAct/smlRcg/SmlRcgM';
import { SmlRcgN } from '#s/m/newAct/smlRcg/SmlRcgN';
import { SetM } from '#s/m/set/SetM';
import { RushN } from '#s/m/xinFCB/RushN';
import type { HelperLogEntry } from '#types/proto';
import { LogKind } from '../../kinds';
import type { PrizeLogEntry } from '../../logEntries';
import { gearLine, giftLine, huntLine, nightLine, ownLine, rushLine } from './logLines';

type Args = [actId?: number, kind?: LogKind, hostingLog?: readonly HelperLogEntry[]];

const WHEN_EMPTY: Record<LogKind, string> = {
  [LogKind.hunt]: '当前无寻宝记录',
  [LogKind.scoreWheel]: '当前无寻宝记录',
  [LogKind.rechargeWheel]: '当前无抽奖记录',
  [LogKind.rushWheel]: '当前无夺宝记录',
  [LogKind.gifts]: '当前无赠送记录',
  [LogKind.rechargeGear]: '当前无抽奖记录',
  [LogKind.hosting]: '当前无托管记录',
  [LogKind.night]: '当前无获奖记录',
  [LogKind.ownHunt]: '当前无抽奖记录',
};
const OWN_LOG = 1;

/** The log of a draw or of gifts, oldest first and scrolled to the newest. */
export class FndLog extends WinSm<WinFS1> {
  static Show(title: string, ...args: Args): void {
    UIMgr.I.showWinFSmall1<FndLog>({ prefabName: 'p/m/newAct/com/FndRcd', title }, ...args);
  }

  noDataTip!: Node;
  noConTxt!: Label;
  sv!: ScrollViewMult<string>;
  line!: Node;

  private kind = LogKind.hunt;

  override onShow([actId = 0, kind, hostingLog = []]: Args): void {
    this.kind = kind || LogKind.hunt;
    this.noConTxt.string = WHEN_EMPTY[this.kind];
    if (this.kind === LogKind.hosting) {
      const entries = hostingLog.map((entry) => ({ entry, Timestamp: entry.Time }));
      this.list(entries, ({ entry }) => SetM.I.tasks.gLogStr(entry));
    } else if (actId) this.request(actId);
  }

  override onDestroy(): void {
    if (this.kind === LogKind.gifts) MulM.I.clearLogLi();
  }

  renderLine(item: Node, text: string): void {
    item.need('', RichText).string = text;
  }

  private request(actId: number): void {
    const name = ActM.I().getAcvitityData(actId).Name;
    const hunted = (log: readonly PrizeLogEntry[]) => this.list(log, (entry) => huntLine(this.kind, name, entry));
    switch (this.kind) {
      case LogKind.hunt:
        this.addE(EId.On_S2CGetXunBaoLog, ({ ActId, Log }) => ActId === actId && hunted(Log));
        XBActN.I.xb_c_log(actId);
        break;
      case LogKind.ownHunt:
        this.addE(
          EId.On_S2CGetXunBaoLog,
          ({ ActId, Type, Log }) => ActId === actId && Type === OWN_LOG && this.list(Log, ownLine),
        );
        XBActN.I.xb_c_log(actId, OWN_LOG);
        break;
      case LogKind.scoreWheel:
        this.addE(EId.On_S2CGetXunBaoScoreLog, ({ ActId, Log }) => ActId === actId && hunted(Log));
        XBActN.I.xb_c_sLog(actId);
        break;
      case LogKind.rechargeWheel:
        this.addE(
          EId.On_S2CGetRechargeTurntabLog,
          ({ ActId, Type, Logs }) => ActId === actId && Type !== LogOf.all && hunted(Logs),
        );
        SmlRcgN.I.C2SGRTL({ ActId: actId, Type: LogOf.own });
        break;
      case LogKind.rushWheel: {
        const won = <Entry extends { DataId: number }>(log: Entry[]) => log.filter(({ DataId }) => DataId);
        this.addE(
          EId.On_S2CGetTurntabDrawLog,
          (log) => log.IsSelf === OWN_LOG && this.list(won(log.DrawLogs), rushLine),
        );
        RushN.I.gLog(actId, OWN_LOG);
        break;
      }
      case LogKind.gifts:
        this.requestGifts(actId);
        break;
      case LogKind.rechargeGear: {
        const gears = SmlRcgM.I.getGetRGeardata();
        if (gears) this.list(gears.MyLog, gearLine);
        break;
      }
      case LogKind.night:
        this.addE(
          EId.S2CNightRewardLog,
          ({ Tag, ActId, RewardLog }) => !Tag && ActId === actId && this.list(RewardLog, nightLine),
        );
        YHZYN.I.rwdLog(actId);
    }
  }

  private requestGifts(actId: number): void {
    const relation = MulM.I.gThemeCfg(actId)?.HelpLogD ?? '';
    this.addE(EId.On_MulActGiveLogLi, ({ ActId, infoList }) => {
      if (ActId !== actId) return;
      for (const { userIfo } of infoList) if (userIfo) MulM.I.sLogUserLi(userIfo);
      this.list(infoList, (entry) => giftLine(entry, relation));
    });
    MulM.I.LogActive = true;
    MulN.I.s_gGiveLog(actId);
  }

  private list<Entry extends { Timestamp: number }>(
    entries: readonly Entry[],
    wording: (entry: Entry) => string,
  ): void {
    const lines = entries.toSorted((a, b) => a.Timestamp - b.Timestamp).map(wording);
    this.noDataTip.active = lines.length === 0;
    this.sv.node.active = lines.length > 0;
    this.sv.setTemplateItem(this.line, lines.filter(Boolean));
    this.after(0, () => this.sv.scroll_to_end());
  }
}
