import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { TodayTimestamp_bj } from '#m/uts/calendar';
import { TimeSpanFormat } from '#m/uts/durations';
import { setSprite } from '#m/uts/sprites';
import { DAY, HOUR } from '#m/uts/timeUnits';
import { showSYSearch } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { SYDetailStage, SYStage } from '../../stages';
import { DragM } from '../../vein/DragM';
import { FULL_ANGER, VEIN_RULES, VeinSetting } from '../../vein/ids';

const RUNNING = '#9EFF96';
const COMING = '#ff8a80';

type Moments = ShenYM['times'];
interface Part {
  picture: string;
  isRunning?: boolean;
  end(times: Moments): number;
}

const StateDict: Partial<Record<SYDetailStage, Part>> = {
  [SYDetailStage.WYFZ]: { picture: 'img_guixuzd', end: (times) => times.ms('WyFbStart') },
  [SYDetailStage.GXZJ]: { picture: 'img_guixuzd', isRunning: true, end: (times) => times.ms('WyFbEnd') },
  [SYDetailStage.CJQ_1]: { picture: 'img_neiyu', end: (times) => times.ms('NyStart') },
  [SYDetailStage.NY]: { picture: 'img_yundingtg', end: (times) => times.ms('NyFbStart') },
  [SYDetailStage.YDTG]: { picture: 'img_yundingtg', isRunning: true, end: (times) => times.ms('NyFbEnd') },
  [SYDetailStage.CJG_2]: { picture: 'img_neiyu', isRunning: true, end: (times) => times.ms('NyEnd') },
  [SYDetailStage.JS]: { picture: 'img_shenyu', isRunning: true, end: (times) => times.ms('SyClose') },
};

/** Each second all is told anew, and most of it has not changed. */
function tell(label: Label, text: string, isRunning?: boolean): void {
  if (label.string === text) return;
  label.string = text;
  if (isRunning !== undefined) label.node.color = isRunning ? RUNNING : COMING;
}

/** What the season is doing now: its stage, the exploration, and the own camp's dragon vein. */
export class SYYGI extends CmpBse {
  fbstage!: Node;
  iconImg!: Sprite;
  txtLabel!: Label;
  timeLabel!: Label;
  tkstage!: Node;
  tkText!: Label;
  tkTime!: Label;
  dragon!: Node;
  dragonText!: Label;
  dragonTime!: Label;
  angerBar!: ProgressBar;
  angerText!: Label;

  /** The hours of a day's exploration. */
  private stSE = { SH: 25, EH: 0 };
  /** The anger that has come since the server told of it, as last applied; -1 for none. */
  private last_lm_recover_value = -1;

  override start(): void {
    this.addEach([EId.On_SY_SYStageChange, EId.On_SY_FBStageChange], this.uptPerS);
    this.addEach([EId.On_SYLM_UpdateProgress, EId.On_SYLM_UpdateStatus], this.drawVein);
    for (const { TaskRefreshTime } of rowsOf(Config.I.Cfg_SYExploreTask)) {
      // As "[10,22]]".
      const [first, last] = TaskRefreshTime.length > 2 ? TaskRefreshTime.slice(1, -2).split(',').map(Number) : [];
      if (last === undefined) continue;
      this.stSE = { SH: Math.min(this.stSE.SH, first), EH: Math.max(this.stSE.EH, last) };
    }
    this.uptPerS();
  }

  override uptPerS(): void {
    this.drawStage();
    this.drawSearch();
    this.ageVein();
    this.drawVein();
  }

  private get stage(): SYDetailStage {
    return ShenYM.I.times.getSYDetialTime(ShenYM.I.getSYServerTimeMS());
  }

  private drawStage(): void {
    const part = StateDict[this.stage];
    this.fbstage.active = part !== undefined;
    if (!part) return;
    const left = Math.max(0, part.end(ShenYM.I.times) / 1000 - ShenYM.I.getSYServerTime());
    setSprite(this.iconImg, `i/m/newAct/shenYu/${part.picture}`);
    tell(this.txtLabel, part.isRunning ? '正在进行' : '即将开启', part.isRunning);
    this.timeLabel.string = TimeSpanFormat(left, 'H:i:s');
  }

  private drawSearch(): void {
    this.tkstage.active = ShenYM.I.getSYStage() === SYStage.NY;
    if (!this.tkstage.active) return;
    const now = ShenYM.I.getSYServerTime();
    const today = TodayTimestamp_bj(now);
    const from = today + this.stSE.SH * HOUR;
    const until = today + this.stSE.EH * HOUR;
    const isRunning = now >= from && now < until;
    const end = isRunning ? until : now < from ? from : from + DAY;
    tell(this.tkText, isRunning ? '正在进行' : '即将刷新', isRunning);
    this.tkTime.string = TimeSpanFormat(end - now, 'H:i:s');
  }

  /** Today's window, in which the vein fills with anger. */
  private get isFilling(): boolean {
    const now = ShenYM.I.getSYServerTime();
    return now >= DragM.I.getStartTime() && now < DragM.I.getEndTime();
  }

  /** What passes with time: an end of which no news came, and the anger that grows. */
  private ageVein(): void {
    const vein = DragM.I;
    const [interval, amount] = (Config.I.Cfg_SYLM_Attribute[VeinSetting.growth]?.StringValue ?? '')
      .split(':')
      .map(Number);
    if (vein.isOpen() && vein.getLmEndLeftTime() < 0) vein.setLmEndTime(0);
    if (vein.isOpen() || !this.isFilling || !interval) {
      this.last_lm_recover_value = -1;
      return;
    }
    const since = Math.max(0, ShenYM.I.getSYServerTime() - vein.getLastAddTime());
    const gain = amount * Math.floor(since / interval);
    if (gain === this.last_lm_recover_value) return;
    this.last_lm_recover_value = gain;
    vein.updateProgress(vein.getServerProgress() + gain);
  }

  private drawVein(): void {
    const vein = DragM.I;
    const isOpen = vein.isOpen();
    this.dragon.active = ShenYM.I.getNewSyStage() !== SYStage.SY_OVER;
    this.dragonText.node.active = isOpen || this.isFilling;
    tell(this.dragonText, isOpen ? '正在进行' : '即将开启', isOpen);
    this.dragonTime.node.active = isOpen || !this.isFilling;
    this.angerBar.node.active = !isOpen;
    // Over the bar, where there is one.
    this.dragonTime.node.y = isOpen ? this.timeLabel.node.y : this.dragonText.node.y;
    if (isOpen) this.dragonTime.string = TimeSpanFormat(Math.max(0, vein.getLmEndLeftTime()), 'H:i:s');
    else if (this.isFilling) {
      const anger = Math.min(FULL_ANGER, vein.getProgress());
      this.angerBar.progress = anger / FULL_ANGER;
      tell(this.angerText, `${Math.floor((100 * anger) / FULL_ANGER)}%`);
    } else {
      const now = ShenYM.I.getSYServerTime();
      const start = vein.getStartTime() > now ? vein.getStartTime() : vein.getStartTime() + DAY;
      this.dragonTime.string = TimeSpanFormat(Math.max(0, start - now), 'H:i:s');
      this.angerBar.progress = 1;
      tell(this.angerText, '封印中');
    }
  }

  onVein(): void {
    if (DragM.I.moveToDragonVein()) return;
    MsgToast.Show(this.isFilling ? '龙脉暂未开启，消耗行动值可增加龙脉怒气值' : '龙脉封印中');
  }

  showVeinRules(): void {
    Views.Resume.ShowId(VEIN_RULES);
  }

  onStage(): void {
    const { stage } = this;
    if ([SYDetailStage.WYFZ, SYDetailStage.GXZJ].includes(stage)) Views.SYGXZD.Show(0);
    else if ([SYDetailStage.NY, SYDetailStage.YDTG].includes(stage)) Views.SYGXZD.Show(1);
    else Views.SYCptP.Show(Math.min(ShenYM.I.getSYStage(), SYStage.NY) - 1);
  }

  onSearch(): void {
    showSYSearch();
  }
}
