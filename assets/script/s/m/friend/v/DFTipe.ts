/*
 * Puts a question about one entry and sends the matching request on confirmation. `Show` opens the
 * prefab and hands the entry to `ask`, which keeps it for `confirm`.
 */
import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { FriendEntry } from '#types/proto';
import { idOf } from '../FriM';
import { FriN } from '../FriN';
import { Relation } from '../ids';
import type { FriendFace } from './FriendFace';

/** Asks before a follow is cancelled or an enemy deleted. */
export class DFTipe extends CmpBse {
  /** While one is open, it stays with its own entry. */
  static Show(entry: FriendEntry): void {
    UIMgr.I.showPrefab('p/m/friend/DFTipe', GmMgr.I.defaultUI, (node) => node.need('', DFTipe).ask(entry));
  }

  face!: FriendFace;
  txt_Warn!: Label;

  private data: FriendEntry | null = null;

  confirm(): void {
    const { data } = this;
    // The relation chooses the request, by the same test that chose the question in `ask`. The two
    // messages name the id differently: `Id` for an enemy, `FriendId` for a follow.
    if (data?.F?.T === Relation.enemy) FriN.I().C2SDelEnemy({ Id: idOf(data) });
    else if (data) FriN.I().C2SCancelFocus({ FriendId: idOf(data) });
    this.colse();
  }

  private ask(entry: FriendEntry): void {
    // The first entry wins, so `confirm` cannot act on someone other than the one whose face is
    // shown.
    if (this.data) return;
    this.data = entry;
    this.face.show(entry);
    this.txt_Warn.string = entry.F?.T === Relation.enemy ? '确定要删除仇人？' : '确定要取消关注？';
  }
}
