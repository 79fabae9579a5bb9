import { CmpBse } from '#m/ui/CmpBse';
import type { RHead } from '../RHead';
import type { NodVip } from './NodVip';

/** The fields that the server's records of a player share. */
export interface HeadRecord {
  Head?: number;
  HeadFrame?: number;
  Vip?: number;
  HideVIP?: boolean | number;
}

/** Another player's portrait with the VIP badge under it. */
export class NodHed extends CmpBse {
  head!: RHead;
  vip!: NodVip;

  upUi({ Head = 0, HeadFrame = 0, Vip = 0, HideVIP }: HeadRecord): void {
    this.head.HdOtherS(Head, HeadFrame);
    this.vip.upUi(Vip, HideVIP);
  }
}
