import { Label, type Node, type RichText, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ConvertNum } from '#m/uts/numbers';
import { RedDot } from '#s/m/redDot/RedDot';
import { SYZGRI } from '../../activity/v/rows/SYZGRI';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { TaskGuide, TaskId } from '../../SYConfig';
import { SYTaskM } from '../../syGuide/SYTaskM';

enum RankKind {
  WY = 1,
  camp,
  /** Of the sects, and of the camps. */
  WY_XZ,
  SY_XZ,
}
const KINDS = 4;
const MEASURES = ['战功', '圣物精华'];
const WHOSE: Partial<Record<RankKind, string>> = { [RankKind.WY_XZ]: '仙宗', [RankKind.SY_XZ]: '阵营' };

/** The season's rankings, by merit and by essence. After the settlement their rewards are claimed here. */
export class SYRankP extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<SYRankP>({ prefabName: 'p/m/newAct/shenYu/main/SYRankP', selectedIndex: tab }, tab);
  }

  toggles: Toggle[] = [];
  titleText!: Label;
  valueText!: Label;
  list!: List;
  myRankText!: Label;
  labelRnk!: Label;
  myValueText!: Label;
  labelGong!: Label;
  rankEndTime!: RichText;
  btnhelp!: Node;

  private cur_rank_type = RankKind.WY;
  private recordTabIdx = 0;
  /** What is held is shown at once, and asked for anew with each opening. */
  private readonly asked = new Set<number>();

  override init([tab]: [tab?: number]): void {
    this.addE(EId.On_SYMap_UpdateRank, this.onRank);
    this.addE(EId.On_SYRank_UpdateRewardState, this.onRank);
    this.addE(EId.On_SYMap_UpdateSelfPos, this.drawOwn);
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin], this.colse);
    SYTaskM.I.guideBindBtn(TaskGuide.Back, this.winframe.btn_back);
    for (const [at, { node }] of this.toggles.entries()) {
      SYTaskM.I.guideBindBtn(TaskGuide.PaiHang_page_1 + at, node);
      const name = Config.I.Cfg_GodRank_Data[at + 1]?.Name ?? '';
      for (const face of ['on', 'off']) node.need(`${face}/Label`, Label).string = name;
    }
    const { times } = ShenYM.I;
    const end = times.gTimeChangeformat(times.getNyEndTime());
    this.rankEndTime.string = `<color=#8D4A2C>（排行榜每</c><color=#12A710>五分钟</color><color=#8D4A2C>刷新</color>  ${end}结算<color=#8D4A2C>)</color>`;
    this.changeTab(tab);
  }

  /** Four rankings count merit, the next four essence. */
  private get kind(): number {
    return this.cur_rank_type + KINDS * this.recordTabIdx;
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    this.recordTabIdx = tab;
    this.btnhelp.active = tab === 1;
    this.toggles[0].setSilently(true);
    this.cur_rank_type = RankKind.WY;
    this.refresh();
  }

  choose({ node }: Toggle): void {
    this.cur_rank_type = Number(node.name) + 1;
    this.refresh();
  }

  private refresh(): void {
    const { ranks } = ShenYM.I;
    const whose = WHOSE[this.cur_rank_type] ?? '';
    const measure = MEASURES[this.recordTabIdx];
    this.titleText.string = `${whose || '玩家'}信息`;
    this.valueText.string = measure;
    this.myRankText.string = `我的${whose}排名`;
    this.myValueText.string = `我的${whose}${measure}`;
    this.list.numItems = ranks.getRankingCount(this.kind);
    this.list.scrollTo(0, 0);
    this.drawOwn();
    this.drawBadges();
    this.goToReward();
    if (this.asked.has(this.kind)) return;
    this.asked.add(this.kind);
    ShenYN.I.c_C2JSZRanking(this.kind, 0, ranks.newgetRankingCount(this.kind));
  }

  private onRank(type: number): void {
    this.drawBadges();
    if (type !== this.kind) return;
    const { ranks } = ShenYM.I;
    const own = ranks.getSelfDataIndex(type);
    const listed = ranks.newgetRankingCount(type);
    this.list.numItems = ranks.getRankingCount(type);
    if (own && own.selfpos > listed) ShenYN.I.c_C2JSZRanking(type, own.selfpos - 1, 1);
    this.drawOwn();
    this.goToReward();
  }

  private drawOwn(): void {
    const { ranks } = ShenYM.I;
    const own = ranks.getSelfDataIndex(this.kind);
    const isListed = own !== undefined && own.selfpos > 0 && own.selfpos <= ranks.newgetRankingCount(this.kind);
    const known = isListed ? own : (ranks.getnewSelfDataIndex(this.kind) ?? own);
    this.labelRnk.string = isListed ? own.selfpos : '未上榜';
    this.labelGong.string = ConvertNum(known?.selfgong ?? 0);
  }

  /** Where a reward waits, the list shows its row. */
  private goToReward(): void {
    const { ranks } = ShenYM.I;
    const own = ranks.getSelfDataIndex(this.kind);
    if (this.cur_rank_type === RankKind.SY_XZ || !own?.selfpos || own.isget || !ShenYM.I.isEndSJ()) return;
    const row = Math.min(own.selfpos, ranks.getRankingCount(this.kind)) - 1;
    this.after(55, () => this.list.scrollTo(row, 0.01));
  }

  private drawBadges(): void {
    const { ranks } = ShenYM.I;
    for (const [at, { node }] of this.toggles.entries()) {
      RedDot.add1(node, null, ranks.hasPrize(at + 1 + KINDS * this.recordTabIdx));
    }
    for (const [tab, button] of this.winframe.btns.entries()) {
      RedDot.add1(
        button,
        null,
        this.toggles.some((_, at) => ranks.hasPrize(at + 1 + KINDS * tab)),
      );
    }
  }

  renderRow(row: Node, index: number): void {
    row.need('', SYZGRI).setData(this.kind, index);
  }

  override onDestroy(): void {
    const tasks = SYTaskM.I;
    if (tasks.getTaskId() === TaskId.Task12) ShenYN.I.c_C2JSZOpenView(tasks.getTaskParam1());
    tasks.closeViewCheckMainTaskGuide([TaskId.Task12]);
  }
}
