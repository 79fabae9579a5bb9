/*
 * Asks for consent to buy back a whole list at one price, and sends the request if the cost is
 * covered. Price, item and kind come from the caller and are kept for find. The window closes on a
 * result with Tag 0, or when a list arrives whose total differs from the price shown.
 */
import type { RichText, Sprite } from '#engine';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { inBrown, inGreen } from '#m/uts/tints';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ensure } from '#s/m/bag/costs';
import { FindKind } from '../../ids';
import { FINDS, offersOf, priceOfAll } from './offers';

/** Asks before a whole list is retrieved. */
export class PraOFd extends WinSm<WinFS1> {
  static Show(price: number, itemId: number, kind: FindKind): void {
    UIMgr.I.showWinFSmall1<PraOFd>({ prefabName: 'p/m/daily/practi/PraOFd', title: '一键找回' }, price, itemId, kind);
  }

  Ric_1!: RichText;
  Ric_2!: RichText;
  Icon!: Sprite;

  private cost = { id: 0, num: 0 };
  private Type = FindKind.resources;

  override onShow([num, id, kind]: [number, number, FindKind]): void {
    this.cost = { id, num };
    this.Type = kind;
    this.Ric_1.string = `<color=#8d4a2c>是否花费</c>${inGreen(num)}`;
    this.Ric_2.string = inBrown(FINDS[kind].all);
    // Item id 0 leaves the icon as it is.
    if (id) setItemIcon(this.Icon, id, true);
    this.addE(FINDS[kind].foundAll, ({ Tag }) => Tag || this.colse());
    // Midnight brings another list, at another price.
    FINDS[kind].onList((list) => priceOfAll(offersOf(list)) === num || this.colse(), this);
  }

  /**
   * Without an offer id and a count, unlike the call in FindUI, the request stands for the whole
   * list.
   */
  find(): void {
    if (ensure(this.cost, sayLacking)) FINDS[this.Type].find();
  }
}
