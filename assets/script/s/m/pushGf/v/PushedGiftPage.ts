import type { Label, Node } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { showEntries } from '#s/com/item/itemLists';
import type { PushGift } from '#types/proto';
import { JADE_GIFT } from '../ids';
import { isThere } from '../PuhGM';

/** Base of the page of one pushed gift. It closes when the gift is gone. */
export abstract class PushedGiftPage extends CmpBse {
  static Show(gift: PushGift): void {
    const path = `p/m/pushGf/${gift.GiftType === JADE_GIFT ? 'PuhXGf' : 'PuhCGf'}`;
    UIMgr.I.showPrefab(path, GmMgr.I.defaultUI, (node) => node.getComponent(PushedGiftPage)?.init(gift));
  }

  title!: Label;
  desc!: Label;
  worth!: Label;
  items!: Node;
  time!: Label;

  protected gift: PushGift | null = null;

  init(gift: PushGift): void {
    const row = Config.I.Cfg_PushGift_Data[gift.Id];
    this.gift = gift;
    this.addE(EId.On_AutoPushGfInfo, this.onPush);
    this.title.string = row?.Name ?? '';
    this.desc.string = row?.Desc ?? '';
    this.worth.string = `超值${row?.Worth ?? 100}%`;
    showEntries(this.items, row?.ItemStr ?? '', { needName: true });
    this.showPrice(gift, row);
    this.uptPerS();
  }

  override uptPerS(): void {
    if (!this.gift) return;
    const { EndTime } = this.gift;
    if (!isThere(this.gift)) this.colse();
    else this.time.string = EndTime > Now() ? `剩余时间：${toDateFormat(EndTime, 'H时i分s秒')}` : '';
  }

  protected abstract showPrice(gift: PushGift, row: Row<'Cfg_PushGift_Data'> | undefined): void;

  private onPush(gift: PushGift): void {
    if (gift.Id === this.gift?.Id) this.init(gift);
  }
}
