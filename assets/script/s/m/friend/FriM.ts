/*
 * Holds the last friend list and the last recommendations from the server, and works out the
 * relation lists from the former on each call. A setter first replaces the stored value and then
 * raises its event, so that listeners already read the new state. As all relation lists are
 * filters over one list, a mutual entry stands among both follows and fans. The two red checks
 * build on the same filters and feed the badges and the window's buttons.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';
import type { FriendEntry, S2CAddEnemy, S2CFriendList, S2CGetSuggest } from '#types/proto';
import { Giving, Receiving, Relation } from './ids';

export const idOf = ({ F }: FriendEntry) => F?.FId ?? 0;
/**
 * `Cs` is read as decimal digits: 12 gives `Giving.open` here and `Receiving.waiting` below.
 * Without `F` the result is NaN, which equals no member.
 */
export const givingOf = ({ F }: FriendEntry): Giving => Number(String(F?.Cs)[0]);
export const receivingOf = ({ F }: FriendEntry): Receiving => Number(String(F?.Cs)[1]);
export const isFollowed = ({ F }: FriendEntry) => F?.T === Relation.followed || F?.T === Relation.mutual;

/** Those online come first, by score; then the others, the most recently seen first. */
function friendOrder(a: FriendEntry, b: FriendEntry): number {
  if (a.O && b.O) return b.O - a.O;
  // `O` is 0 for someone online, so 0 against 500 gives -500 and puts the online one first; two
  // zeros fall through to the score.
  return a.O - b.O || b.S - a.S;
}

/** Follows, fans, blacklist, enemies and recommendations, as the server sent them last. */
export class FriM {
  static get I(): FriM {
    return single(FriM);
  }

  private data: S2CFriendList | null = null;
  private Recommend: FriendEntry[] = [];

  SetData(data: S2CFriendList): void {
    this.data = data;
    E.I.onE(EId.On_Guanzhu_Chg);
    E.I.onE(EId.On_FriendEnemyUpt, this.GetEnemy());
  }

  SetSuggest({ List }: S2CGetSuggest): void {
    this.Recommend = List;
    E.I.onE(EId.On_TJfriend_Chg);
  }

  DeletitemSuggest(userId: number): void {
    // Builds a new array, so one that `GetRecommend` handed out before stays unchanged.
    this.Recommend = this.Recommend.filter((entry) => idOf(entry) !== userId);
    E.I.onE(EId.On_TJfriend_Chg);
  }

  setAddNEnemy({ Id }: S2CAddEnemy): void {
    E.I.onE(EId.On_AddNewEnemy, Id);
  }

  GetData(): S2CFriendList | null {
    return this.data;
  }

  GetMyConcern(): FriendEntry[] {
    return this.sorted(isFollowed);
  }

  GetMyFans(): FriendEntry[] {
    return this.sorted(({ F }) => F?.T === Relation.fan || F?.T === Relation.mutual);
  }

  GetMyBlackList(): FriendEntry[] {
    return this.sorted(({ F }) => F?.E === 1);
  }

  GetEnemy(): FriendEntry[] {
    return this.sorted(({ F }) => F?.T === Relation.enemy);
  }

  GetRecommend(): FriendEntry[] {
    return this.Recommend;
  }

  inEnemy(userId: number): boolean {
    return this.GetEnemy().some((entry) => idOf(entry) === userId);
  }

  /** A fan's gift can be taken. */
  FriendCheckRed(): boolean {
    // Before the first list both numbers are 0, and 0 < 0 keeps the badge out.
    const { R = 0, Tr = 0 } = this.data ?? {};
    return R < Tr && this.GetMyFans().some((fan) => receivingOf(fan) === Receiving.waiting);
  }

  /** A gift can be sent. */
  FriendGiveCheckoutRed(): boolean {
    const { S = 0, Ts = 0 } = this.data ?? {};
    return S < Ts && this.GetMyConcern().some((friend) => givingOf(friend) === Giving.open);
  }

  private sorted(belongs: (entry: FriendEntry) => boolean): FriendEntry[] {
    // `filter` makes a copy, so sorting it leaves the server's order in `data` alone.
    return this.data?.List.filter(belongs).sort(friendOrder) ?? [];
  }
}
