import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { clearSprite, setSprite } from '#m/uts/sprites';
import { DAY } from '#m/uts/timeUnits';
import { ActComM } from '#s/com/actCom/ActComM';
import type { TimeDw } from '#s/com/TimeDw';
import { ActM } from '#s/m/activy/ActM';

/** The head of an activity's page: its banner and, where the layout has them, countdown, time tip and rules. */
export class ActHead extends CmpBse {
  banner!: Sprite;
  countdown: TimeDw | null = null;
  timeLb: Label | null = null;
  tips: Node | null = null;
  rules: Node | null = null;
  caption = '剩余时间';
  /** Of the time left. If empty, it tells seconds on the last day only. */
  timeFm = '';
  /** Null leaves the last second on show. */
  endText: string | null = '活动已结束';
  /** In place of the activity's own rules. */
  onRules: (() => void) | null = null;
  /** A further moment that the time tip tells, in server seconds. */
  extraTime = 0;
  /** Whose times the tip tells, if not its own. */
  timesOf = 0;
  private actId = 0;
  private startsAt = 0;
  private earlierEnd = 0;

  override onLoad(): void {
    this.addE(EId.On_ActivityTimeChange, this.draw);
  }

  /**
   * Without a `banner`, and without one in the activity's page settings, the layout's own stays. Another's is not shown
   * while it loads.
   */
  show(actId: number, banner = ActComM.I.gActTabPageCfg(actId)?.BrPath): void {
    this.actId = actId;
    if (banner) {
      if (this.banner.__p__ !== banner) clearSprite(this.banner);
      setSprite(this.banner, banner);
    }
    // The layout's own headline.
    const billboard = this.node.getChildByName('billboard');
    if (billboard) billboard.active = !banner;
    this.draw();
  }

  /** Counts down to something that ends before the activity does. With its `start`, the time tip tells of it, too. */
  countTo(end: number, caption: string, start = 0): void {
    this.startsAt = start;
    this.earlierEnd = end;
    this.caption = caption;
    this.draw();
  }

  showTimes(): void {
    Views.ActTmTip.Show(this.timesOf || this.actId, this.startsAt, this.extraTime, this.startsAt && this.earlierEnd);
  }

  showRules(): void {
    if (this.onRules) this.onRules();
    else Views.Resume.ShowId(ActM.I().getHelpIdByActId(this.actId));
  }

  private draw(): void {
    const { EndTime, HelpId } = ActM.I().getAcvitityData(this.actId);
    if (this.tips) this.tips.active = EndTime > 0;
    if (this.rules) this.rules.active = HelpId > 0 || this.onRules !== null;
    const { countdown } = this;
    if (!countdown) return;
    const isEarlier = this.earlierEnd > 0 && (this.earlierEnd < EndTime || EndTime <= 0);
    const end = isEarlier ? this.earlierEnd : EndTime;
    countdown.timeLb = this.timeLb;
    countdown.prefix = `${this.caption}：`;
    countdown.timeFm = this.timeFm || (end - Now() >= DAY ? 'd天H时i分' : 'H:i:s');
    if (isEarlier) countdown.runTo(end, () => {});
    else ActComM.I.setEndTime(countdown, this.actId, this.endText, this.timeFm);
    // An activity without an end has no time to tell.
    const plate = countdown.node.parent;
    if (plate) plate.active = Boolean(this.timeLb?.string);
  }
}
