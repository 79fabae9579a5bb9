import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmCfg } from '#m/cfg/GmCfg';
import { RoleM } from '#m/mgr/RoleM';
import { payFor, yuanOf } from '#s/m/exChag/payFor';
import type { PushGift } from '#types/proto';
import { PushState } from '../ids';
import { PuhGM } from '../PuhGM';
import { PuhGN } from '../PuhGN';
import { PushedGiftPage } from './PushedGiftPage';

const diamondsFor = (goodsId: number) => Config.I.Cfg_ChargeMall_D[goodsId]?.Diamonds || (yuanOf(goodsId) ?? 0);

/** A pushed gift that costs money or gold diamonds, and is then claimed. */
export class PuhCGf extends PushedGiftPage {
  prices!: Node;
  money!: Label;
  diamondsBtn!: Node;
  diamonds!: Label;
  getBtn!: Node;

  buy(): void {
    if (this.gift) payFor(this.gift.Id);
  }

  buyWithDiamonds(): void {
    if (this.gift) PuhGM.I.gGDBuyGift(this.gift.Id, diamondsFor(this.gift.Id));
  }

  claim(): void {
    if (this.gift) PuhGN.I.C2SGetDirGP(this.gift.Id);
  }

  protected showPrice({ Id, status }: PushGift): void {
    this.getBtn.active = status === PushState.paid;
    this.prices.active = !this.getBtn.active;
    // Where they are not sold, only who has some can spend them.
    this.diamondsBtn.active = GmCfg.I.os_IOSPayOrTTGame || RoleM.I.d.Coin11 > 0;
    this.money.string = `${yuanOf(Id) ?? ''}元抢购`;
    this.diamonds.string = `${diamondsFor(Id)}金钻`;
  }
}
