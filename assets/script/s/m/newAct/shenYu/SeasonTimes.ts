import { Config } from '#m/cfg/Config';
import { dateFormat, dateFormat2, getDateToMs, TodayTimestamp_bj } from '#m/uts/calendar';
import { NowS } from '#m/uts/serverClock';
import { DAY, HOUR, MINUTE } from '#m/uts/timeUnits';
import type { S2CSZInfo } from '#types/proto';
import { SYConfig } from './SYConfig';
import { SYDetailStage, SYStage } from './stages';

const DAY_AND_HOUR = /^(\d+) (\d+):(\d\d)$/;
const PATTERN = 'Y-m-d H:i:s';

/** The parts of a season that its table places; the opening and the close come with the season itself. */
type Placed = 'WyFbStart' | 'WyFbReadyEnd' | 'WyFbEnd' | 'NyStart' | 'NyFbStart' | 'NyFbReadyEnd' | 'NyFbEnd' | 'NyEnd';
type Moment = Placed | 'SyStart' | 'SyClose';

const DETAILS: { stage: SYDetailStage; text: number; from: Moment; to: Moment }[] = [
  { stage: SYDetailStage.WYFZ, text: SYConfig.key43, from: 'SyStart', to: 'WyFbStart' },
  { stage: SYDetailStage.GXZJ, text: SYConfig.key64, from: 'WyFbStart', to: 'WyFbEnd' },
  { stage: SYDetailStage.CJQ_1, text: SYConfig.key65, from: 'WyFbEnd', to: 'NyStart' },
  { stage: SYDetailStage.NY, text: SYConfig.key44, from: 'NyStart', to: 'NyFbStart' },
  { stage: SYDetailStage.YDTG, text: SYConfig.key66, from: 'NyFbStart', to: 'NyFbEnd' },
  { stage: SYDetailStage.CJG_2, text: SYConfig.key65, from: 'NyFbEnd', to: 'NyEnd' },
  { stage: SYDetailStage.JS, text: SYConfig.key68, from: 'NyEnd', to: 'SyClose' },
];
const THREE_STAGES: { name: string; from: Moment; to: Moment }[] = [
  { name: '第一阶段', from: 'SyStart', to: 'NyStart' },
  { name: '第二阶段', from: 'NyStart', to: 'NyEnd' },
  { name: '第三阶段', from: 'NyEnd', to: 'SyClose' },
];

const describe = (text: number) => Config.I.Cfg_GodAttribute_Data[text]?.StringValue ?? '';

/** When the parts of a season begin and end, by the server's clock in Beijing. */
export class SeasonTimes {
  /** In seconds; null until the season is known. */
  info: S2CSZInfo | null = null;

  /** 0 while no season is known. */
  ms(moment: Moment): number {
    if (!this.info) return 0;
    if (moment === 'SyStart') return this.info.StartTime * 1000;
    if (moment === 'SyClose') return this.info.EndTime * 1000;
    const [, day, hour, minute] = DAY_AND_HOUR.exec(String(Config.I.Cfg_ShenyuCfg_Data[moment]?.CfgValue)) ?? [];
    if (!day) return 0;
    const seconds = (Number(day) - 1) * DAY + Number(hour) * HOUR + Number(minute) * MINUTE;
    return (TodayTimestamp_bj(this.info.StartTime) + seconds) * 1000;
  }

  text(moment: Moment): string {
    return this.info ? dateFormat2(this.ms(moment), PATTERN) : '';
  }

  getActStartTime = () => this.info?.StartTime ?? 0;
  getActEndTime = () => this.info?.EndTime ?? 0;

  // As "2025-06-03 10:00:00".
  getSyStartTime = () => this.text('SyStart');
  getWyFbStartTime = () => this.text('WyFbStart');
  getWyFbReadyEndTime = () => this.text('WyFbReadyEnd');
  getWyFbEndTime = () => this.text('WyFbEnd');
  getNyStartTime = () => this.text('NyStart');
  getNyFbStartTime = () => this.text('NyFbStart');
  getNyFbReadyEndTime = () => this.text('NyFbReadyEnd');
  getNyFbEndTime = () => this.text('NyFbEnd');
  getNyEndTime = () => this.text('NyEnd');
  getSyCloseTime = () => this.text('SyClose');

  // In milliseconds.
  getSyStartTimeMs = () => this.ms('SyStart');
  getWyFbStartTimeNumber = () => this.ms('WyFbStart');
  getNyStartTimeMs = () => this.ms('NyStart');
  getNyFbStartTimeNumber = () => this.ms('NyFbStart');
  getNyEndTimeMs = () => this.ms('NyEnd');
  getSyCloseTimeMs = () => this.ms('SyClose');

  /** The opening hours of the two dungeons, as "20:00-21:00". */
  getWyFbActTime = () => this.hours('WyFbStart', 'WyFbEnd');
  getNyFbActTime = () => this.hours('NyFbStart', 'NyFbEnd');

  /** 0 while no season runs. */
  stageAt(now = NowS()): SYStage | 0 {
    if (!this.info || now < this.ms('SyStart')) return 0;
    if (now < this.ms('NyStart')) return SYStage.WY;
    if (now < this.ms('NyEnd')) return SYStage.NY;
    return now < this.ms('SyClose') ? SYStage.SY_OVER : SYStage.SY_CLOSE;
  }

  getSYDetialTime(now = NowS()): SYDetailStage {
    return DETAILS.find((part) => this.isWithin(part, now))?.stage ?? SYDetailStage.Normall;
  }

  gSYDetialStr(stage: SYDetailStage): string {
    const part = DETAILS.find((each) => each.stage === stage);
    return part ? describe(part.text) : '';
  }

  gSYDetialTimeStr(stage: SYDetailStage): string {
    const part = DETAILS.find((each) => each.stage === stage);
    if (!part || !this.info) return '';
    return [part.from, part.to].map((moment) => this.gTimeChangeformat(this.text(moment))).join('\n至\n');
  }

  gSYThreeStage(now = NowS()): string {
    const part = THREE_STAGES.find((each) => this.isWithin(each, now));
    return part ? `${part.name} 进行中` : '';
  }

  /** "2025-06-03 10:00:00" as "6月3日10:00". */
  gTimeChangeformat(text: string): string {
    const ms = getDateToMs(text);
    if (Number.isNaN(ms)) return '';
    const [month, day] = dateFormat2(ms, 'm-d').split('-').map(Number);
    return `${month}月${day}日${dateFormat2(ms, 'H:i')}`;
  }

  /** The date joined by "-" or "/"; nothing for another separator. */
  formatTime(date: Date, separator = '-'): string | undefined {
    const joint = ['-', '/'].find((each) => separator.includes(each));
    return joint && dateFormat(date.getTime() / 1000, `Y${joint}m${joint}d H:i:s`);
  }

  private isWithin({ from, to }: { from: Moment; to: Moment }, now: number): boolean {
    return this.info !== null && now >= this.ms(from) && now < this.ms(to);
  }

  private hours(from: Moment, to: Moment): string {
    if (!this.info) return '';
    return [from, to].map((moment) => dateFormat2(this.ms(moment), 'H:i')).join('-');
  }
}
