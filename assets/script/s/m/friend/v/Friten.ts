/*
 * Shows one entry as a row and turns its buttons into requests. `SetData` lets `offer` choose from
 * tab, relation and gift state, then keeps the entry for the tap handlers. These change nothing in
 * the row themselves; it is filled again when the window redraws.
 */
import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { FriendEntry } from '#types/proto';
import { givingOf, idOf, isFollowed, receivingOf } from '../FriM';
import { FriN } from '../FriN';
import { FriendTab, Giving, Receiving } from '../ids';
import { DFTipe } from './DFTipe';
import type { FriendFace } from './FriendFace';

/**
 * These must equal the names of the nodes under `actions`, since `SetData` compares them as
 * strings.
 */
type Action = 'give' | 'receive' | 'follow' | 'lift' | 'remove';

/** The row's one button, or the words that stand in its place. */
function offer(entry: FriendEntry, tab: FriendTab, isDeleting: boolean): { action?: Action; note?: string } {
  // Comes first, so that in deletion mode a follow offers removal even while a gift to it is open.
  if (isDeleting || tab === FriendTab.enemies) return { action: 'remove' };
  if (tab === FriendTab.blacklist) return { action: 'lift' };
  if (tab === FriendTab.follows) return givingOf(entry) === Giving.open ? { action: 'give' } : { note: '已赠送' };
  // A waiting gift goes before following back; the fan gets the follow button once the gift is
  // taken.
  if (tab === FriendTab.fans && receivingOf(entry) === Receiving.waiting) return { action: 'receive' };
  // Reached by fans and recommended players. Those who are followed already get words instead of a
  // button.
  if (!isFollowed(entry)) return { action: 'follow' };
  return { note: receivingOf(entry) === Receiving.taken ? '已接收' : '互相关注' };
}

/** A row of the friends window. Its head opens the player's card. */
export class Friten extends CmpBse {
  face!: FriendFace;
  /** Its children are named after the actions. */
  actions!: Node;
  note!: Label;

  private entry!: FriendEntry;

  SetData(entry: FriendEntry, tab: FriendTab, isDeleting = false): void {
    const { action, note = '' } = offer(entry, tab, isDeleting);
    this.entry = entry;
    this.face.show(entry);
    this.note.string = note;
    // With a note there is no action, `undefined` matches no name and all the buttons are hidden.
    for (const button of this.actions.children) button.active = button.name === action;
  }

  showCard(): void {
    showPlayer(idOf(this.entry));
  }

  give(): void {
    FriN.I().C2SGiveCoin({ FriendId: idOf(this.entry) });
  }

  receive(): void {
    FriN.I().C2SGetCoin({ FriendId: idOf(this.entry) });
  }

  follow(): void {
    FriN.I().C2SFocus({ FriendId: idOf(this.entry) });
  }

  lift(): void {
    FriN.I().C2SCancelHate({ FriendId: idOf(this.entry) });
  }

  remove(): void {
    // Sends nothing yet; the request leaves when the question is confirmed.
    DFTipe.Show(this.entry);
  }
}
