import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';
import { inGreen } from '#m/uts/tints';
import { askUnlessTicked } from '#s/com/unasked';
import { ensureOne } from '#s/m/bag/costs';
import { CURRENCY } from '#s/m/shop/ids';
import type { PushGift } from '#types/proto';
import { JADE_GIFT, PushState } from './ids';
import { PuhGN } from './PuhGN';

/** Its prize waits for the player, however late he comes. What costs jade is handed over at once. */
export const isPaid = ({ GiftType, status }: PushGift) => GiftType !== JADE_GIFT && status === PushState.paid;

export const isThere = (gift: PushGift) =>
  isPaid(gift) || (gift.status !== PushState.withdrawn && gift.EndTime > Now());

/** Follows the gifts on offer, and buys goods with gold diamonds, after a question that the player can switch off. */
export class PuhGM extends ModBse {
  static get I(): PuhGM {
    return single(PuhGM);
  }

  private ending: number | null = null;

  override init(): void {
    this.addE(EId.On_Login_Success, this.awaitEnd);
  }

  override onDrop(): void {
    TaskQueue.I.removeTask(this.ending);
  }

  get offers(): PushGift[] {
    return RoleM.I._pushGiftList.filter(isThere);
  }

  /** A list shows one kind. */
  offered(kind: number): PushGift[] {
    return this.offers.filter(({ GiftType }) => GiftType === kind);
  }

  follow(gift: PushGift): void {
    const known = RoleM.I._pushGiftList;
    const at = known.findIndex(({ Id }) => Id === gift.Id);
    const gifts = at < 0 ? [...known, gift] : known.with(at, gift);
    RoleM.I.setpushGiftList(gifts.filter(({ status }) => status));
    this.awaitEnd();
  }

  /** Whoever shows the gifts hears of one that runs out as of one that is withdrawn. */
  private awaitEnd(): void {
    TaskQueue.I.removeTask(this.ending);
    const unpaid = this.offers.filter((gift) => !isPaid(gift));
    const [next] = unpaid.sort((a, b) => a.EndTime - b.EndTime);
    if (!next) return;
    const end = () => PuhGN.I.r_PushGift({ ...next, status: PushState.withdrawn });
    this.ending = TaskQueue.I.addTask(end, next.EndTime - Now());
  }

  /** `jade` is what the goods turns into; a gift pack has none. */
  gGDBuyGift(goodsId: number, price: number, jade?: number): void {
    const owned = RoleM.I.d.Coin11;
    const buy = () => PuhGN.I.CSBuyGoodByDiamond(goodsId, 1);
    const cost = { id: CURRENCY.diamond, num: price };
    if (!ensureOne(cost)) return;
    const what = jade ? `兑换${inGreen(`${jade}仙玉`)}` : '购买礼包';
    const text = `是否确认消耗${inGreen(`${price}金钻`)}${what}?\n\n拥有金钻:${inGreen(owned)}\n\n`;
    askUnlessTicked({ key: 'Buy_ThmGit', text }, buy);
  }
}
