/*
 * Fills one row of a ranking from its place number and an optional entry, and opens the card of
 * the player in it on a tap. The card needs a round trip: `openCard` listens for the answer, sends
 * the request and shows the card when it comes.
 */
import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { hasMedal, showMedal } from '#s/com/medals';
import { RoleN } from '#s/m/role/RoleN';
import type { S2COwnerInfo } from '#types/proto';
import type { RHead } from '../RHead';
import type { RankEntry } from '../rankEntries';

/** One place of a ranking: medal or number, head, name and value. Without an entry it is an empty place. */
export class RankRow extends CmpBse {
  medal: Sprite | null = null;
  place: Label | null = null;
  head!: RHead;
  who!: Label;
  value!: Label;
  /** Marks the player's own place. */
  mine: Node | null = null;

  private userId = 0;

  show(place: number, entry?: RankEntry): void {
    this.userId = entry?.userId ?? 0;
    if (this.medal) showMedal(this.medal, place, 'i/com/g/paiming');
    if (this.place) this.place.string = hasMedal(place) ? '' : String(place);
    // An empty place has id 0, and the first test keeps it from ever being marked as the player's
    // own.
    if (this.mine) this.mine.active = this.userId > 0 && this.userId === RoleM.I.userID;
    this.head.HdOtherS(entry?.head ?? 0, entry?.frame ?? 0);
    this.who.string = entry?.name ?? '虚位以待';
    this.value.string = entry?.value ?? '';
  }

  openCard(): void {
    const { userId } = this;
    if (!userId) return;
    const show = (card: S2COwnerInfo) => {
      E.I.remAll(this);
      // The id captured at the tap is compared, not the field, since the row may have been
      // refilled before the answer came.
      if (card.UserId === userId) Views.PrsInf.Show(userId === RoleM.I.userID ? null : card);
    };
    // Clears the listener of an earlier tap, so that tapping twice before an answer does not leave
    // two.
    E.I.remAll(this);
    this.addE(EId.On_BShowOwnerInfo, show);
    RoleN.I.C2SOtherInfo(userId);
  }
}
