import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { type Area3Gif, TitleState } from '#s/m/newAct/thmGft/kinds';
import { RedDot } from '#s/m/redDot/RedDot';
import { showServerPicture } from '../serverPicture';

/** The lobby entrance of a theme gift. */
export class ThmBtn extends CmpBse {
  /** Opens a title gift's page, or the panel of a direct gift. */
  static ShowThm({ GoodID }: { GoodID: number }): void {
    if (Config.I.Cfg_ThemeGift_Data[GoodID]) Views.ThmPag.Show(GoodID);
    else if (GoodID) Views.ThmGft.Show(GoodID);
    else MsgToast.ShowWithColor('活动暂未开启');
  }

  icon!: Sprite;
  caption!: Label;
  timeLb!: Label;
  countdown!: TimeDw;

  private gift: Area3Gif | null = null;

  setData(gift: Area3Gif, showEndTime = false): void {
    this.gift = gift;
    this.caption.string = gift.GoodName;
    showServerPicture(this.icon, 'i/m/actIcn/', gift.IconImg);
    RedDot.add1(this.node, { x: 25, y: 38 }, gift.State === TitleState.paid);
    this.countdown.timeLb = this.timeLb;
    this.countdown.endLb = '';
    if (showEndTime && gift.EndTime > Now()) this.countdown.stTime(Now(), gift.EndTime);
    else this.countdown.stopTime();
  }

  open(): void {
    if (this.gift) ThmBtn.ShowThm(this.gift);
  }
}
