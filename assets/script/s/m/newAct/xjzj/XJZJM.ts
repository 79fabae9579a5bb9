import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { Game } from '#m/sdk/Game';
import { dateFormat } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { ActNtM } from '#s/m/actNte/ActNtM';
import { type ActShowIt, ActState, TimeActId } from '#s/m/actNte/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { SYDTM } from '#s/m/newAct/honrFm/SYDTM';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { Stage } from '#s/m/newAct/zszz/ids';
import { ZszzM } from '#s/m/newAct/zszz/ZszzM';
import { YJFXM } from '#s/m/sect/yjfx/YJFXM';
import type { ZSStateCfg } from '#types/proto';
import { RULES } from './ids';

/** What a block says of its event. */
export interface EventBlock {
  status: string;
  /** The status is green. */
  isOn: boolean;
  /** A line below the status. */
  when: string;
  /** The countdown's end; 0 without one. */
  end: number;
  /** The button leads there. */
  canGo: boolean;
  rules: string;
}

type Moment = Exclude<
  { [Key in keyof ZSStateCfg]: ZSStateCfg[Key] extends number ? Key : never }[keyof ZSStateCfg],
  undefined
>;

export enum SeasonState {
  unknown = -1,
  running,
  ended,
  ahead,
}

export enum ContestState {
  running,
  over,
  preparing,
  closed,
}

/** The rows of the sword race in the calendar, by kind. */
const RACE_TYPE = 120;
const PHASES: [stages: Stage[], from: Moment, to: Moment, name: string][] = [
  [[Stage.Join], 'SignUpStart', 'SignUpEnd', '报名阶段'],
  [[Stage.Allocate, Stage.JifenPre1], 'SignUpEnd', 'Pre1Start', '积分赛即将开启'],
  [
    [Stage.Jifen1, Stage.JifenPre2, Stage.Jifen2, Stage.JifenPre3, Stage.Jifen3],
    ...(['Pre1Start', 'Pre3End', '积分赛阶段'] as const),
  ],
  [[Stage.TaotaiPre], 'Pre3End', 'Final1Start', '淘汰赛即将开启'],
  [[Stage.Taotai, Stage.TaotaiPre2, Stage.Taotai2], 'Final1Start', 'Final2End', '淘汰赛阶段'],
];
const SEASON_WORDS = {
  [SeasonState.unknown]: '',
  [SeasonState.running]: '进行中···',
  [SeasonState.ended]: '已结束',
  [SeasonState.ahead]: '开启时间',
};
const CONTEST_WORDS = {
  [ContestState.running]: '赛季进行中',
  [ContestState.over]: '赛季已结束',
  [ContestState.preparing]: '赛季准备中',
  [ContestState.closed]: '敬请期待',
};
const COUNTDOWN = '活动倒计时:';

const date = (seconds: number) => dateFormat(seconds, 'm月d日H:i');
const period = (from = 0, to = 0) => `${date(from)}—${date(to)}`;

/** How the four events beyond the own server stand. */
export class XJZJM {
  static get I(): XJZJM {
    return single(XJZJM);
  }

  getSYStata(): SeasonState {
    const stage = ShenYM.I.gSyStateOut();
    if (stage === SYStage.SY_CLOSE) return SeasonState.ended;
    if (stage) return SeasonState.running;
    return this.isRest() ? SeasonState.ahead : SeasonState.unknown;
  }

  /** The season is still to begin. */
  isRest(): boolean {
    return Now() < ShenYM.I.times.getActStartTime();
  }

  getSYTime(): string {
    const { times } = ShenYM.I;
    return period(times.getActStartTime(), times.getActEndTime());
  }

  /** The end of the demon gate that runs, or 0. */
  gtYMTime(): number {
    return endOf(running(FuncType.YJYM));
  }

  /** The server day from which the sword race runs, if that is still ahead. */
  getYJLimit(): number {
    const rows = rowsOf(Config.I.Cfg_Active_Data);
    const ahead = ({ ActType, StartDay }: (typeof rows)[number]) =>
      ActType === RACE_TYPE && StartDay > Game.I.UnionServerOpenAge;
    return rows.find(ahead)?.StartDay ?? 0;
  }

  getZSStata(): ContestState {
    const { stage } = ZszzM.I;
    if (!ZszzM.I.isRoleOpen() || !ZszzM.I.getStateInfo()?.SignUpStart) return ContestState.closed;
    if (stage === Stage.Unopen) return ContestState.preparing;
    return stage === Stage.Over ? ContestState.over : ContestState.running;
  }

  getZSTime(): string {
    const info = ZszzM.I.getStateInfo();
    return info ? period(info.SignUpStart, info.Final2End) : '';
  }

  getZSCurTime(): string {
    const info = ZszzM.I.getStateInfo();
    const [, from, to] = phaseNow() ?? [];
    return info && from && to ? period(info[from], info[to]) : '';
  }

  getZSCurName(): string {
    return phaseNow()?.[3] ?? '';
  }

  domain(): EventBlock {
    const state = this.getSYStata();
    const info = ShenYM.I.getActInfo();
    const title = (info && SYDTM.I.getSYDTCfg(info.Term || 1)?.RankTitle) || '';
    const canGo = state === SeasonState.running;
    const when = canGo || state === SeasonState.ahead ? this.getSYTime() : '';
    return { ...CLOSED, status: title + SEASON_WORDS[state], isOn: true, when, canGo, rules: rulesOf(RULES.domain) };
  }

  gate(): EventBlock {
    const end = this.gtYMTime();
    const rules = rulesOf(RULES.gate);
    if (end > Now()) return { ...CLOSED, status: COUNTDOWN, isOn: true, end, canGo: true, rules };
    return { ...CLOSED, status: '妖门未开', when: hoursOf(TimeActId.YJ), rules };
  }

  race(): EventBlock {
    const end = endOf(running(FuncType.YJFX));
    const actId = YJFXM.I.getActId();
    const rules = actId ? rulesOf(RULES.race, hoursOf(actId)) : '';
    const limit = OpenLmtM.getLimitMsg(FuncType.YJFX);
    if (end > Now()) return { ...CLOSED, status: COUNTDOWN, isOn: true, end, canGo: true, rules };
    if (limit) return { ...CLOSED, status: limit, rules };
    if (actId) return { ...CLOSED, status: '尚未开赛', when: hoursOf(actId), rules };
    const day = this.getYJLimit();
    return { ...CLOSED, status: day ? `开服第${day}天开启` : '敬请期待' };
  }

  tournament(): EventBlock {
    const state = this.getZSStata();
    const isOn = state === ContestState.running;
    const when = isOn ? `${this.getZSCurName()}　${this.getZSCurTime()}` : '';
    const status = isOn ? `${CONTEST_WORDS[state]}　${this.getZSTime()}` : CONTEST_WORDS[state];
    return { ...CLOSED, status, isOn, when, canGo: state !== ContestState.closed, rules: rulesOf(RULES.tournament) };
  }
}

const CLOSED: EventBlock = { status: '', isOn: false, when: '', end: 0, canGo: false, rules: '' };

const rulesOf = (id: number, ...values: string[]) => Config.I.getMsgC(id, ...values);
const hoursOf = (actId: number) => Config.I.Cfg_Active_Data[actId]?.OpenTimeDesc ?? '';
const phaseNow = () => PHASES.find(([stages]) => stages.includes(ZszzM.I.stage));

function running(functionId: number): ActShowIt | undefined {
  return ActNtM.I.showAct().find(({ clientId, state }) => clientId === functionId && state === ActState.On);
}

const endOf = (entry: ActShowIt | undefined) => (entry ? Now() + entry.cdTime : 0);
