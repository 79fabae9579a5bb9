import { instantiate, Label, type Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { TimeDw } from '#s/com/TimeDw';
import { showServerPicture } from '#s/m/activy/serverPicture';
import type { PushGift } from '#types/proto';
import { JADE_GIFT, PushState } from '../ids';
import { isThere } from '../PuhGM';
import { PushedGiftPage } from './PushedGiftPage';

/** The width of the row by the number of its icons; more than four go on in a second line. */
const SIZES = [120, 210, 300, 390];

/** The pushed gifts of one kind, as a row of icons with countdowns. */
export class PuhILi extends CmpBse {
  static Show(gifts: readonly PushGift[]): void {
    if (!gifts.length) return;
    UIMgr.I.showPrefab('p/m/pushGf/PuhILi', GmMgr.I.defaultUI, (node) => node.need('', PuhILi).init(gifts));
  }

  title!: Label;
  layout!: Node;
  template!: Node;

  /** By gift id. */
  private readonly shown = new Map<number, { gift: PushGift; icon: Node }>();
  private kind = 0;

  init(gifts: readonly PushGift[]): void {
    this.kind = gifts[0].GiftType;
    this.title.string = this.kind === JADE_GIFT ? '仙玉特惠' : '限时礼包';
    this.addE(EId.On_AutoPushGfInfo, this.PushGfInfo);
    this.addE(EId.On_FIGHT_STAR, this.colse);
    for (const gift of gifts) this.renderList(gift);
  }

  PushGfInfo(gift: PushGift): void {
    const shown = this.shown.get(gift.Id);
    if (gift.status === PushState.paid) {
      if (!shown) return;
      shown.gift = gift;
      shown.icon.need('icon/red').active = true;
    } else if (gift.GiftType !== this.kind) return;
    else if (gift.status === PushState.withdrawn) this.timeEnd(gift);
    else if (!shown) this.renderList(gift);
  }

  renderList(gift: PushGift): void {
    const icon = this.makeIcon(gift.Id);
    const countdown = icon.need('timedw', TimeDw);
    const shown = { gift, icon };
    this.shown.set(gift.Id, shown);
    this.fitRow();
    showServerPicture(icon.need('icon', Sprite), 'i/m/actIcn/', gift.IconSrc);
    icon.need('icon/red').active = gift.status === PushState.paid;
    icon.need('name', Label).string = Config.I.Cfg_PushGift_Data[gift.Id]?.Name ?? '';
    countdown.timeLb = icon.need('timedw', Label);
    countdown.endLb = '';
    countdown.stTime(Now(), gift.EndTime, () => isThere(shown.gift) || this.timeEnd(gift));
  }

  timeEnd({ Id }: PushGift): void {
    this.shown.get(Id)?.icon.destroy();
    this.shown.delete(Id);
    if (this.shown.size) this.fitRow();
    else this.colse();
  }

  private makeIcon(id: number): Node {
    const icon = instantiate(this.template);
    icon.active = true;
    this.layout.addChild(icon, 0, `gift${id}`);
    UIMgr.I.clk(icon, () => PushedGiftPage.Show(this.shown.get(id)!.gift), this);
    return icon;
  }

  private fitRow(): void {
    this.layout.width = SIZES[Math.min(this.shown.size, SIZES.length) - 1];
  }
}
