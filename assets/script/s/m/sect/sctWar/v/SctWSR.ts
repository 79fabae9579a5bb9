import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { CWDRIt } from '#s/m/ctyWar/v/war/CWDRIt';
import * as proto from '#types/proto';
import { SRANKTYPE } from '../ids';
import { SctN } from '../SctN';

const RANKED = '#12a710';
const UNRANKED = '#d8342c';

/** The rankings of the personal scores, with a prize for each layer. */
export class SctWSR extends WinMi {
  static Show(): void {
    const size = { width: 640, height: 852 };
    UIMgr.I.showWindowFrameMiddle<SctWSR>({ prefabName: 'p/m/sect/sctWar/SctWSR', size, title: '积分奖励' });
  }

  /** One for each kind. */
  lists: List[] = [];
  myRank!: Label;
  myScore!: Label;
  claimBtn!: Node;
  empty!: Node;

  private kind = SRANKTYPE.first;
  private readonly rows = new Map<number, proto.CityPlayer[]>();

  override start(): void {
    this.addE(EId.On_SectGetRank, this.draw);
    this.addE(EId.On_SWGScorePrize, () => SctN.I.s_GScoreRank(this.kind));
    this.choose(this.kind);
  }

  onToggle({ node }: Toggle): void {
    this.choose(Number(node.name) + 1);
  }

  renderFirst(item: Node, index: number): void {
    this.render(item, index, SRANKTYPE.first);
  }

  renderSecond(item: Node, index: number): void {
    this.render(item, index, SRANKTYPE.second);
  }

  renderThird(item: Node, index: number): void {
    this.render(item, index, SRANKTYPE.third);
  }

  claim(): void {
    SctN.I.s_GScorePrize(this.kind);
  }

  private choose(kind: SRANKTYPE): void {
    this.kind = kind;
    for (const [at, { node }] of this.lists.entries()) node.active = at + 1 === kind;
    this.empty.active = this.rows.get(kind)?.length === 0;
    this.claimBtn.active = false;
    SctN.I.s_GScoreRank(kind);
  }

  private render(item: Node, index: number, kind: SRANKTYPE): void {
    item.need('', CWDRIt).sData(this.rows.get(kind)?.[index], kind);
  }

  private draw({ Type, List: places, MyData }: proto.S2CSectWarRank): void {
    const rows = places.toSorted((a, b) => a.Rank - b.Rank).map((place) => new proto.Msg.CityPlayer(place));
    this.rows.set(Type, rows);
    const list = this.lists.at(Type - 1);
    if (list) list.numItems = rows.length;
    if (Type !== this.kind) return;
    this.empty.active = !rows.length;
    this.myRank.string = MyData?.Rank || '未上榜';
    this.myRank.node.color = MyData?.Rank ? RANKED : UNRANKED;
    this.myScore.string = MyData?.Kill ?? 0;
    this.claimBtn.active = Boolean(MyData?.Rank) && !MyData?.GetRankPrize.includes(Type);
  }
}
