import type { Row } from '#m/cfg/Config';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { LobUI } from '#s/m/main/LobUI';
import { ThmGM } from './ThmGM';

type Push = Row<'Cfg_ThemeGift_Push'>;

const SHOWN_MS = 8000;

/** What the lobby shows of the gifts by itself: the one that wants to open, and an advertisement for each on sale. */
export class GiftTips extends ModBse {
  static get I(): GiftTips {
    return single(GiftTips);
  }

  private readonly told = new Set<number>();
  private waiting: Push[] = [];
  private showing: TimerHandle | null = null;
  private hasOpened = false;

  override init(): void {
    this.addE(EId.On_S2CDirectGift, this.openWanted);
    this.addE(EId.On_AddPushData, (pushes) => this.add(pushes.map(({ data }) => data)));
    this.addE(EId.On_GiftTipPanelClosed, this.next);
  }

  override onDrop(): void {
    TaskQueue.I.clearInterval(this.showing);
  }

  private openWanted(): void {
    const giftId = ThmGM.I.isShowGoodsID;
    if (giftId <= 0 || this.hasOpened) return;
    this.hasOpened = true;
    const open = () => Views.ThmGft.Show(giftId);
    if (LobUI.I) open();
    else DragonBall.I.AddConfig('SelfOpeningGift', [DragonBallId.ActNoticePush], open);
  }

  private add(pushes: Push[]): void {
    const fresh = pushes.filter(({ GoodID }) => !this.told.has(GoodID));
    for (const { GoodID } of fresh) this.told.add(GoodID);
    this.waiting.push(...fresh);
    if (!this.showing) this.next();
  }

  /** It closes itself with its function. */
  private next(): void {
    TaskQueue.I.clearInterval(this.showing);
    const push = this.waiting.shift();
    this.showing = push ? TaskQueue.I.setTimeout(() => E.I.onE(EId.On_CloseGiftTipPanel, push.FunId), SHOWN_MS) : null;
    if (push) Views.GfAtPh.Show(push);
  }
}
