/*
 * Asks before an item is used and leaves every consequence to the callbacks in `PillOptions`. If
 * the notice names a kick-out still to come, `count` rewrites the tip each second and at zero
 * calls `autoBuyCall` and closes. Otherwise the popup simply waits for the player.
 */
import type { Label, Toggle } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { Now } from '#m/uts/serverClock';
import type { BgItem } from '#s/com/item/BgItem';
import { BagM } from '#s/m/bag/BagM';
import type { PillOptions } from '../../pills';

type Notice = { KickOutTimestamp: number } | '';

/** Asks before a pill is used, and counts down to an announced kick-out. */
export class QukUse extends WinSm<WinFS1> {
  static Show(options: PillOptions, notice: Notice = ''): void {
    UIMgr.I.showWinFSmall1<QukUse>({ prefabName: 'p/m/boss/QukUse', title: '快捷使用' }, notice, options);
  }

  lbl_tips!: Label;
  lbl_num!: Label;
  def_Tog!: Toggle;
  cell!: BgItem;

  private KickOutTimestamp = 0;
  private options: PillOptions = {};

  override onShow([notice, options]: [Notice, PillOptions]): void {
    this.options = options;
    this.KickOutTimestamp = notice ? notice.KickOutTimestamp : 0;
    this.lbl_tips.string = options.tip ?? '';
    this.lbl_num.string = `背包剩余：${this.held}`;
    this.cell.fill({ IId: options.itemId ?? 0, N: 1 }, { needName: false, needNum: false });
    // A missing notice counts as time 0 and ends here too. A kick-out that has already passed
    // starts no count and does not call `autoBuyCall`.
    if (this.KickOutTimestamp <= Now()) return;
    // The schedule first fires after a second, so the first number is written by hand.
    this.count();
    this.schedule(this.count, 1);
  }

  confirm(): void {
    // The toggle's state is reported even if no item is held; only `useCall` depends on the stock.
    this.options.noTipCall?.(this.def_Tog.isChecked);
    if (this.held > 0) this.options.useCall?.();
    this.colse();
  }

  override onClose(): void {
    // Closing counts as giving up only if a kick-out was announced.
    if (this.KickOutTimestamp) this.options.giveUpCall?.();
    this.colse();
  }

  private get held(): number {
    return BagM.I.getNumByIId(this.options.itemId ?? 0);
  }

  private count(): void {
    const left = this.KickOutTimestamp - Now();
    if (left > 0) {
      this.lbl_tips.string = `${this.options.tip ?? ''}  (${left}秒)`;
      return;
    }
    this.options.autoBuyCall?.();
    this.colse();
  }
}
