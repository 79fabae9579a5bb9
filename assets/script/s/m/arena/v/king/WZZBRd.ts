import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { String2Items } from '#m/uts/itemTexts';
import { RewardM } from '#s/com/model/RewardM';
import { KingRanking } from '#s/m/match/ids';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CKingRank } from '#types/proto';
import { ArenaN } from '../../ArenaN';
import type { WZZBRI } from './WZZBRI';
import type { WZZBRW } from './WZZBRW';

const PRIZE_LEVELS = [25, 20, 15, 10, 5];

/** The week's first five, and the prize of each tier. */
export class WZZBRd extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<WZZBRd>({ prefabName: 'p/m/arena/WZZBRd', selectedIndex: tab, showSui: true }, tab);
  }

  rows: WZZBRI[] = [];
  own!: WZZBRI;
  prizes: WZZBRW[] = [];

  override start(): void {
    this.addE(EId.On_S2CKingRank, this.take);
    this.changeTab();
    for (const [at, badge] of this.prizes.entries()) {
      const level = Config.I.Cfg_KingRank_Data[PRIZE_LEVELS[at]];
      badge.node.active = Boolean(level);
      if (!level) continue;
      const [first] = String2Items(RewardM.I.gReward(level.DayPrize));
      badge.set2(level);
      if (first) ViewBlock.ShowItems(badge.node.need('reward'), `${first.id}:1`, false);
    }
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    ArenaN.I.C2SKingRank({ Type: KingRanking.week });
  }

  private take({ Type, Rank, MyRank }: S2CKingRank): void {
    if (Type !== KingRanking.week) return;
    for (const [index, row] of this.rows.entries()) row.set(Rank[index], index, true);
    this.own.set(MyRank);
  }
}
