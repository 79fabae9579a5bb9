import type { Label, Node } from '#engine';
import { MapID } from '#m/cfg/mapKinds';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { isSameWeek } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import { ActComM } from '#s/com/actCom/ActComM';
import { ActComN } from '#s/com/actCom/ActComN';
import { SceQut } from '#s/com/SceQut';
import type { TimeDw } from '#s/com/TimeDw';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { openSmall } from '#s/m/match/com/v/contestants';
import { intoTheScene } from '#s/reg/GameRunTime';
import type { S2CNBAFrame } from '#types/proto';
import { NBAActId, PeakStage } from '../ids';
import { TopCpM } from '../TopCpM';
import { TopCpN } from '../TopCpN';
import { JCRwd } from './JCRwd';
import { TCMach } from './TCMach';
import { TCPlay } from './TCPlay';
import { TCPrgs } from './TCPrgs';

enum Marker {
  ahead,
  next,
  running,
  over,
}

interface Stage {
  /** From 1. */
  panel: number;
  /** Of sign-up, preliminaries and knock-out. */
  markers: Marker[];
  /** The activity whose start or end the panel waits for. */
  act: NBAActId;
  until?: 'timeS' | 'timeE';
}

const { Act_NBA_1, Act_NBA_2, Act_NBA_3 } = NBAActId;
const ACTS = [Act_NBA_1, Act_NBA_2, Act_NBA_3];
const ACT_NAMES = ['报名', '预选赛', '淘汰赛'];
const KNOCK_OUT: Stage = { panel: 6, markers: [3, 3, 2], act: Act_NBA_3, until: 'timeE' };
const STAGES: Record<number, Stage | undefined> = {
  [PeakStage.before]: { panel: 1, markers: [1, 0, 0], act: Act_NBA_1, until: 'timeS' },
  [PeakStage.signUp]: { panel: 2, markers: [2, 0, 0], act: Act_NBA_1, until: 'timeE' },
  [PeakStage.signed]: { panel: 3, markers: [3, 1, 0], act: Act_NBA_2, until: 'timeS' },
  [PeakStage.preliminaries]: { panel: 4, markers: [3, 2, 0], act: Act_NBA_2, until: 'timeE' },
  [PeakStage.drawn]: { panel: 5, markers: [3, 3, 1], act: Act_NBA_3, until: 'timeS' },
  [PeakStage.lastSixteen]: KNOCK_OUT,
  [PeakStage.lastEight]: KNOCK_OUT,
  [PeakStage.lastFour]: KNOCK_OUT,
  [PeakStage.final]: KNOCK_OUT,
  [PeakStage.over]: { panel: 7, markers: [3, 3, 3], act: Act_NBA_1 },
};

const openTime = (act: NBAActId) => TopCpM.I.getActInfo(act)?.OpenTimeDesc ?? '';

/** The peak contest's tab of the match hub. */
export class TopCpt extends CmpBse {
  readonly a_str = ['未开始', '即将开始', '进行中', '已结束'];
  readonly a_color = ['#ff4242', '#ff933d', '#46ff69', '#ff4242'];

  top_Node1!: Node;
  top_Node2!: Node;
  N_tuo!: Node;
  N_tuoAni!: Node;
  N_tTips!: Node;
  /** The three markers, each with its finished mark and effect holder, and the two lines between them. */
  sign_state: Label[] = [];
  sign_over: Node[] = [];
  ani: Node[] = [];
  pro: Node[] = [];
  /** By panel: the panel, its countdown, and the text that stands in for that. */
  stage: Node[] = [];
  S_T: TimeDw[] = [];
  lab: Label[] = [];
  S_PerNum!: Label;
  S_BtnSign!: Node;
  S_YBM1!: Node;
  S_YBM2!: Node;
  S_YJZ!: Node;
  S_BtnJR!: Node;
  S_JRTip!: Node;

  override start(): void {
    this.addE(EId.On_NBAState, this.upStageData);
    this.addE(EId.On_ActTime_Change, this.showTime);
    this.addE(EId.On_NBASignCount, this.BMStage);
    this.addE(EId.On_NBALastWin, this.showTop1);
    this.addE(EId.On_NBAFinalData, this.showTop2);
    this.addE(EId.On_NBAFrame, this.TCMRTS);
    this.addE(EId.On_NBAMatch, this.NBAMatch);
    this.upStageData();
    this.BMStage();
    // Of a match that was fought meanwhile, the server may say nothing more.
    if ((TopCpM.I.MatchInfo?.EndTime ?? 0) > Now()) this.NBAMatch();
  }

  openHall(): void {
    TopCpN.I.CSNFra();
  }

  openGuessPrizes(): void {
    JCRwd.Show(0);
  }

  openPrizes(): void {
    JCRwd.Show(1);
  }

  signUp(): void {
    TopCpN.I.CSNSi();
  }

  join(): void {
    SceQut.Show(MapID.TCBat, () => ActComN.I.C2SJoinActive({ AId: Act_NBA_2 }, intoTheScene));
  }

  entrust(): void {
    if (Game.I.paymentsAreOff) return;
    if (this.gTDIsFirWeekMerger()) MsgToast.Show('合服当周巅峰竞技不开启');
    else if (TopCpM.I.State === PeakStage.over) MsgToast.Show('当前阶段不可托管，星期一可进行比赛托管');
    else openSmall('topCpt/TCAuto', '比赛托管', MsgBoxBtnType.Close_Cancel_Confirm);
  }

  hideTip(): void {
    this.N_tTips.active = false;
  }

  gTDIsFirWeekMerger(): boolean {
    const age = Game.I.MergeServerOpenAge;
    return age > 0 && isSameWeek(Now(), Now() - (age - 1) * DAY);
  }

  upStageData(): void {
    this.drawStage();
    TopCpN.I.CSSCnt();
    if (this.top_Node1.active) TopCpN.I.CSNLWi();
    else TopCpN.I.CSNFiD();
  }

  private drawStage(): void {
    const { State, NBAAuto } = TopCpM.I;
    const { panel = 0, markers = [0, 0, 0] } = STAGES[State] ?? {};
    this.hideAllStage();
    this.N_tuo.active = !Game.I.paymentsAreOff && !NBAAuto;
    this.N_tuoAni.active = NBAAuto > 0;
    if (NBAAuto > 0) showOnlyEffect(this.N_tuoAni.need('effect'), 'e/arena/topCpt/ui_8153');
    if (panel) this.stage[panel - 1].active = true;
    this.S_BtnJR.active = !NBAAuto;
    this.S_JRTip.active = NBAAuto > 0;
    this.showTime();
    this.ShowInfo(markers);
    this.top_Node2.active = markers[1] >= Marker.running;
    this.top_Node1.active = !this.top_Node2.active;
  }

  hideAllStage(): void {
    for (const node of this.stage) node.active = false;
    for (const holder of this.ani) holder.clearChildren();
  }

  ShowInfo(markers: readonly Marker[]): void {
    for (const [at, marker] of markers.entries()) {
      const day = openTime(ACTS[at]).slice(1, 3);
      if (marker || day) this.sign_state[at].string = marker ? this.a_str[marker] : `${day}开始`;
      this.sign_state[at].node.color = this.a_color[marker];
      this.sign_over[at].active = marker === Marker.over;
      if (this.pro[at]) this.pro[at].active = marker === Marker.over;
    }
    const running = this.ani[markers.lastIndexOf(Marker.running)];
    if (running) showOnlyEffect(running, 'e/main/city/ui_6048');
  }

  BMStage(): void {
    const { State, NBAAuto } = TopCpM.I;
    const { Count, Self } = TopCpM.I.getBMNum();
    const capacity = TopCpM.I.getMaxP();
    this.S_PerNum.string = `${Count}/${capacity}`;
    this.S_PerNum.node.color = Count >= capacity ? '#ff4242' : '#12A710';
    this.S_BtnSign.active = State === PeakStage.signUp && !Self && !NBAAuto;
    this.S_YBM1.active = this.S_YBM2.active = Self;
    this.S_YJZ.active = !Self;
    this.N_tTips.active = !NBAAuto && (State < PeakStage.signed || Self);
  }

  showTop1(): void {
    TCPlay.Show(this.top_Node1);
  }

  showTop2(): void {
    TCPrgs.show(this.top_Node2, 1);
  }

  TCMRTS(hall: S2CNBAFrame): void {
    openSmall('topCpt/TCMRT', '名人堂', MsgBoxBtnType.Close, hall);
  }

  NBAMatch(): void {
    if (TopCpM.I.MatchInfo) TCMach.Show(TopCpM.I.MatchInfo);
  }

  private showTime(): void {
    const stage = STAGES[TopCpM.I.State];
    if (!stage) return;
    const { panel, act: actId, until } = stage;
    const end = (until && ActComM.I.ATime[actId]?.[until]) || 0;
    const clock = this.S_T[panel - 1];
    const text = this.lab[panel - 1];
    if (clock) clock.node.active = end > 0;
    if (end > 0) clock.stTime(Now(), end);
    if (!text) return;
    text.node.active = !end;
    text.string = openTime(actId) && `${ACT_NAMES[ACTS.indexOf(actId)]}开始时间：${openTime(actId)}`;
  }
}
