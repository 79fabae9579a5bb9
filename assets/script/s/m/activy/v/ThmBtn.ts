import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { RedDot } from '#s/m/redDot/RedDot';
import { plugs, sayClosed } from '#s/uts/plugs';
import type { ThemeGiftEntry } from '../kinds';
import { showServerPicture } from '../serverPicture';

const PAID_AND_UNCLAIMED = 3;

/** The lobby entrance of a theme gift. */
export class ThmBtn extends CmpBse {
  static ShowThm({ ActId }: ThemeGiftEntry): void {
    if (plugs.showThemeGift) plugs.showThemeGift(ActId);
    else sayClosed();
  }

  icon!: Sprite;
  caption!: Label;
  timeLb!: Label;
  countdown!: TimeDw;

  private gift: ThemeGiftEntry | null = null;

  setData(gift: ThemeGiftEntry, showEndTime = false): void {
    this.gift = gift;
    this.caption.string = gift.Name;
    showServerPicture(this.icon, 'i/m/actIcn/', String(gift.Icon));
    RedDot.add1(this.node, { x: 25, y: 38 }, gift.State === PAID_AND_UNCLAIMED);
    Object.assign(this.countdown, { timeLb: this.timeLb, endLb: '' });
    if (showEndTime && gift.EndTime > Now()) this.countdown.stTime(Now(), gift.EndTime);
    else this.countdown.stopTime();
  }

  open(): void {
    if (this.gift) ThmBtn.ShowThm(this.gift);
  }
}
