import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { WinMi } from '#m/ui/WinMi';
import type { KingPlace, S2CKingRank } from '#types/proto';
import { KingRanking } from '../../ids';
import { KingM } from '../KingM';
import { KingN } from '../KingN';
import { KRItem } from './KRItem';
import type { LevelMark } from './LevelMark';

/** The king contest's ranking, of now and of the week. */
export class KRank extends WinMi {
  list!: List;
  tabs: Node[] = [];
  own!: Label;
  wins!: Label;
  level!: LevelMark;

  private type: KingRanking | null = null;
  private entries: readonly KingPlace[] = [];

  override start(): void {
    this.addE(EId.On_S2CKingInfo, this.drawOwn);
    this.addE(EId.On_S2CKingRank, this.take);
    KingN.I.C2SKingInfo();
    this.showCurrent();
  }

  showCurrent(): void {
    this.select(KingRanking.current);
  }

  showWeek(): void {
    this.select(KingRanking.week);
  }

  renderRow(item: Node, index: number): void {
    item.need('', KRItem).upt(this.entries[index]);
  }

  private select(Type: KingRanking): void {
    if (Type === this.type) return;
    this.type = Type;
    this.list.numItems = 0;
    KingN.I.C2SKingRank({ Type });
    for (const [index, tab] of this.tabs.entries()) {
      tab.need('slt').active = index === Type;
      tab.need('txt').color = index === Type ? '#ffffff' : '#B87743';
    }
  }

  private take({ Type, Rank, MyRank }: S2CKingRank): void {
    if (Type !== this.type) return;
    this.entries = Rank;
    this.list.numItems = Rank.length;
    this.own.string = String(MyRank?.Sort || '未上榜');
  }

  private drawOwn(): void {
    const { Win = 0, KingRank = 0 } = KingM.I.KingInfo ?? {};
    this.wins.string = `净胜场${Win}场`;
    this.level.showStars(KingRank);
  }
}
