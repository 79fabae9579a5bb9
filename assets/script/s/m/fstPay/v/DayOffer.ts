import { Label, type Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { UIUtils } from '#m/uts/UIUtils';
import { ShowItems } from '#s/com/item/itemLists';
import { payFor, yuanOf } from '#s/m/exChag/payFor';
import type { DayClaims } from '#types/proto';
import { dueDay, FstPM } from '../FstPM';

/** Base of an offer that is paid once and then gives a prize a day. */
export abstract class DayOffer extends CmpBse {
  list!: List;
  buyBtn!: Node;
  price!: Label;
  getBtn!: Node;
  note!: Label;

  protected abstract readonly goodsId: number;
  protected abstract readonly claims: DayClaims;
  protected abstract readonly days: number[];

  override start(): void {
    this.addEach([EId.On_S2CRechargeInvestGiftRed, RoleM.I.getAttrEId('FirstRechargeGiftStateNew')], this.draw);
    this.draw();
  }

  override uptPerS(): void {
    const { Day, Claimed } = this.claims;
    if (!Day) this.note.string = this.noteBeforePurchase();
    else if (this.getBtn.active) this.note.string = '';
    else if (Claimed.length >= this.days.length) this.note.string = '奖励已全部领取';
    else this.note.string = `${toDateFormat(FstPM.I.nextGetRwT(), 'H时i分s秒')}后可领取下一份奖励`;
    this.note.node.y = this.buyBtn.y + (Day ? 0 : 56);
  }

  renderDay(item: Node, index: number): void {
    const day = this.days[index];
    const isClaimed = this.claims.Claimed.includes(day);
    item.need('day', Label).string = `第${day}天`;
    ShowItems(item.need('items'), this.prizeOf(day));
    item.need('got').active = isClaimed;
    item.need('due').active = !isClaimed && day <= this.claims.Day;
  }

  buy(): void {
    payFor(this.goodsId);
  }

  claim(): void {
    const day = dueDay(this.claims, this.days);
    if (day) this.send(day);
  }

  protected abstract prizeOf(day: number): string;
  protected abstract noteBeforePurchase(): string;
  protected abstract send(day: number): void;

  private draw(): void {
    this.list.numItems = this.days.length;
    this.buyBtn.active = !this.claims.Day;
    UIUtils.shwBtnEff(this.buyBtn, this.buyBtn.active);
    this.price.string = `${yuanOf(this.goodsId) ?? ''}元抢购`;
    this.getBtn.active = Boolean(dueDay(this.claims, this.days));
    this.uptPerS();
  }
}
