import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { WinMi } from '#m/ui/WinMi';
import { openDialog } from '#s/m/match/com/v/contestants';
import { KingRanking } from '#s/m/match/ids';
import type { KingPlace, S2CKingRank } from '#types/proto';
import { ArenaN } from '../../ArenaN';
import { WZZBRI } from './WZZBRI';

/** The king contest's current ranking, in its first form. */
export class WZZBRk extends WinMi {
  declare static readonly I: WZZBRk | null;

  static Show(): void {
    if (!WZZBRk.I) openDialog('WZZBRk', '当前排行');
  }

  list!: List;
  own!: WZZBRI;

  private entries: readonly KingPlace[] = [];

  override onShow(): void {
    this.addE(EId.On_S2CKingRank, this.take);
    ArenaN.I.C2SKingRank({ Type: KingRanking.current });
  }

  renderRow(item: Node, index: number): void {
    item.need('', WZZBRI).set(this.entries[index], index, true);
  }

  private take({ Type, Rank, MyRank }: S2CKingRank): void {
    if (Type !== KingRanking.current) return;
    this.entries = Rank;
    this.list.numItems = Rank.length;
    this.own.set(MyRank);
  }
}
