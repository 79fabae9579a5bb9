import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { Msg, type S2CBangDanJJRankInfo } from '#types/proto';
import type { ArrowStrip } from '../../v/strip/ArrowStrip';
import { Period } from '../ids';
import { RnkCptM } from '../RnkCptM';
import { RnkCptN } from '../RnkCptN';
import { RkCRIt } from './RkCRIt';
import { RnkCIt } from './RnkCIt';

/** The damage rankings of the rank challenge, by boss and period. */
export class RkCpRk extends WinMi {
  static Show(jjId: number, period = Period.present): void {
    UIMgr.I.showWindowFrameMiddle<RkCpRk>(
      { prefabName: 'p/m/boss/rnkCpt/RkCpRk', title: '伤害排行', size: { width: 650, height: 883 } },
      jjId,
      period,
    );
  }

  /** By period. */
  tabs: Toggle[] = [];
  strip!: ArrowStrip;
  list!: List;
  empty!: Node;
  ownRank!: Label;
  ownDamage!: Label;

  jjId = 0;
  rankType = Period.present;

  /** Its rows stay, and lead to their own fights, until the next one has come. */
  private shown = new Msg.S2CBangDanJJRankInfo();

  override onShow([jjId, period]: [number, Period]): void {
    this.rankType = period;
    this.tabs[period].setSilently(true);
    this.addE(EId.On_S2CBangDanJJRankInfo, this.showRanking);
    // A new period has a ranking of its own.
    this.addE(EId.On_S2CBangDanJJStateInfo, ({ JJId }) => JJId === this.jjId && this.ask());
    this.choose(jjId);
  }

  onSwitchRank({ node }: Toggle): void {
    this.rankType = Number(node.name);
    this.choose(this.jjId);
  }

  renderBoss(item: Node, index: number): void {
    RnkCIt.render(item, index, this.jjId, false, (jjId) => this.choose(jjId));
  }

  renderRank(item: Node, index: number): void {
    item.need('', RkCRIt).init(this.shown.JJId, this.shown.Type, this.shown.List[index]);
  }

  private choose(jjId: number): void {
    this.jjId = jjId;
    this.strip.show(RnkCptM.I.datas.map(() => false));
    this.ask();
  }

  private ask(): void {
    RnkCptN.I.c_C2SBangDanJJRankInfo(this.jjId, this.rankType);
  }

  private showRanking(ranking: S2CBangDanJJRankInfo): void {
    const { JJId, Type, List: rows, MyRank, Damage } = ranking;
    if (JJId !== this.jjId || Type !== this.rankType) return;
    this.shown = ranking;
    this.list.numItems = rows.length;
    this.list.updateAll();
    this.empty.active = rows.length === 0;
    this.ownRank.string = MyRank > 0 ? MyRank : '未上榜';
    this.ownDamage.string = Damage;
  }
}
