import { Label, type Node, type Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { RedDot } from '#s/m/redDot/RedDot';
import { SKRkIt } from '../../../../honrFm/v/SKRkIt';
import { ShenYM } from '../../../ShenYM';
import { ranksOf, SYGXZDM } from '../../../SYGXZDM';
import { SYFB_TYPE } from '../../../stages';
import { SYACT_TYPE } from '../../kinds';
import { SYFBN } from '../../SYFBN';

/** The rankings of a dungeon, of players and of sides, with their rewards. Once it is over they are claimed here. */
export class SYRkRd extends WinSm<WinFS1> {
  static Show(dungeon: SYFB_TYPE): void {
    const title = dungeon === SYFB_TYPE.GQ ? '关隘排行' : '天宫排行';
    UIMgr.I.showWinFSmall1<SYRkRd>({ prefabName: 'p/m/newAct/shenYu/v/SYRkRd', title }, dungeon);
  }

  toggles: Toggle[] = [];
  list!: List;
  nothing!: Node;
  ownPlace!: Label;
  ownScore!: Label;
  claim!: Node;
  state!: Label;

  /** The players' first. */
  private kinds: SYACT_TYPE[] = [];
  private kind = SYACT_TYPE.GQ_SELF;

  override onShow([dungeon = SYFB_TYPE.GQ]: [dungeon?: SYFB_TYPE]): void {
    this.kinds = ranksOf(dungeon).toReversed();
    this.kind = this.kinds[0];
    const side = dungeon === SYFB_TYPE.GQ ? '仙宗' : '阵营';
    for (const face of ['on', 'off']) this.toggles[1].node.need(`${face}/Label`, Label).string = side;
    this.addE(EId.On_SYHD_RankInfo, this.draw);
    for (const kind of this.kinds) SYGXZDM.I.sendRankInfo(kind);
    this.draw();
  }

  choose({ node }: Toggle): void {
    this.kind = this.kinds[Number(node.name)];
    this.list.scrollTo(0, 0);
    this.draw();
  }

  private draw(): void {
    const results = SYGXZDM.I;
    const { Items = [], Index = 0, Point = 0, IsClaimed, IsOver } = results.getRanInfo(this.kind) ?? {};
    this.list.numItems = Items.length;
    this.nothing.active = Items.length === 0;
    this.ownPlace.string = Index || '未上榜';
    this.ownScore.string = ConvertNum(Point);
    this.claim.active = results.isPrizeDue(this.kind);
    this.state.string = this.claim.active ? '' : IsClaimed ? '已领取' : IsOver ? '未获得奖励' : '结束后可领取';
    for (const [at, { node }] of this.toggles.entries()) RedDot.add1(node, null, results.isPrizeDue(this.kinds[at]));
  }

  renderRow(row: Node, index: number): void {
    const entry = SYGXZDM.I.getRanInfo(this.kind)?.Items[index];
    if (!entry) return;
    const { Index: place, Point, Show, Camp } = entry;
    const world = WorldStrFormat(Show?.WorldName, Show?.AreaId, Show?.MergeWorldName);
    const name = Show?.Nick || Show?.Xianzong;
    row.need('', SKRkIt).show({
      place,
      name: name ? world + name : ShenYM.I.getCampName(Camp),
      value: ConvertNum(Point),
      prize: SYGXZDM.I.getRankRewards(this.kind, place)?.ShowItems,
    });
  }

  take(): void {
    SYFBN.I.c_C2JSZZoneRankPrize(this.kind);
  }
}
