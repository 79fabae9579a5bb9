/*
 * Sends the friend requests and passes the server's packets on to `FriM`, which stores them and
 * raises the events. Requests that change something go through `change`, which also accepts a
 * friend list as the answer. Some of them add a step for when the answer is in, and that step
 * looks at `FriM` again instead of assuming success.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type C2SDelEnemy, type C2SFocus, ProtoId, type RequestId, type Sent } from '#types/proto';
import { FriM, idOf } from './FriM';

type Whom = Sent<C2SFocus>;

/** Asks for changes of relations and for gifts. The server answers each with the whole list; a refusal leaves that as it is. */
export class FriN extends NetBse {
  static I(): FriN {
    return single(FriN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.hear(ProtoId.S2CFriendList_ID, (list) => FriM.I.SetData(list));
    this.hear(ProtoId.S2CGetSuggest_ID, (list) => FriM.I.SetSuggest(list));
    this.hear(ProtoId.S2CAddEnemy_ID, (enemy) => FriM.I.setAddNEnemy(enemy));
  }

  C2SGetSuggest(): void {
    this.send(ProtoId.C2SGetSuggest_ID);
  }

  C2SOneKeyFocus(): void {
    // The recommendations come in a packet of their own, so they are asked for again once the
    // follow is answered.
    this.change(ProtoId.C2SOneKeyFocus_ID, {}, () => this.C2SGetSuggest());
  }

  C2SOneKeyGiveCoin(): void {
    this.change(ProtoId.C2SOneKeyGiveCoin_ID, {});
  }

  C2SOneKeyGetCoin(): void {
    this.change(ProtoId.C2SOneKeyGetCoin_ID, {});
  }

  C2SGiveCoin(whom: Whom): void {
    this.change(ProtoId.C2SGiveCoin_ID, whom);
  }

  C2SGetCoin(whom: Whom): void {
    this.change(ProtoId.C2SGetCoin_ID, whom);
  }

  C2SFocus(whom: Whom): void {
    const { FriendId: id = 0 } = whom;
    // A function, not a value: it has to look at the follows when the answer is in, not when the
    // request leaves.
    const isFollowed = () => FriM.I.GetMyConcern().some((friend) => idOf(friend) === id);
    // After a refusal the id is not among the follows, and the recommendation stays.
    this.change(ProtoId.C2SFocus_ID, whom, () => isFollowed() && FriM.I.DeletitemSuggest(id));
  }

  C2SCancelFocus(whom: Whom): void {
    this.change(ProtoId.C2SCancelFocus_ID, whom);
  }

  C2SHate(whom: Whom): void {
    this.change(ProtoId.C2SHate_ID, whom);
  }

  C2SCancelHate(whom: Whom): void {
    this.change(ProtoId.C2SCancelHate_ID, whom);
  }

  C2SDelEnemy(whom: Sent<C2SDelEnemy>): void {
    const { Id = 0 } = whom;
    // An enemy who is still listed was not deleted, so the event is raised only when the id is
    // gone.
    this.change(ProtoId.C2SDelEnemy_ID, whom, () => FriM.I.inEnemy(Id) || E.I.onE(EId.On_DelNewEnemy, Id));
  }

  /** The list may come alone, and unchanged. */
  private change<Q>(request: RequestId<Q>, message: Sent<NoInfer<Q>>, done?: () => void): void {
    // `NoInfer` lets the request id alone fix `Q`, so a message with the wrong fields fails to
    // compile.
    this.ask(request, message, { done, alsoBy: [ProtoId.S2CFriendList_ID] });
  }
}
