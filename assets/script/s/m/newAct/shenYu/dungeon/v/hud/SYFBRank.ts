import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { gEnoughColor } from '#m/uts/colors';
import { TimeSpanFormat } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { ShenYM } from '../../../ShenYM';
import { FbRankType } from '../../../SYConfig';
import { SYFBM } from '../../SYFBM';
import { SYHTRK } from '../results/SYHTRK';
import { sideName } from './sideName';

const MEASURES: Record<FbRankType, string> = {
  [FbRankType.TotalHurt]: '总伤害',
  [FbRankType.OneHurt]: '单次伤害',
  [FbRankType.HurtTimes]: '出手次数',
};
const RULES = [20_145, 20_146];

/** The sides by what they have done to the boss, or the time until the next one comes. Folded at first: it lies over the map. */
export class SYFBRank extends CmpBse {
  expansion!: Node;
  shrink!: Node;
  topTitle!: Label;
  shrinkTitle!: Label;
  firstTitle!: Label;
  label_occupt_name!: Label;
  rows!: Node;
  names: Label[] = [];
  hurts: Label[] = [];
  desc!: Node;
  descTitle!: Label;
  descTime!: Label;

  override start(): void {
    const changes = [EId.On_SYFB_BossRanktypeChange, EId.On_SYFB_BossRefresh, EId.On_SYFB_DamageRankChange];
    this.addEach([...changes, EId.On_SYFB_BossOcuppyChange], this.draw);
    this.draw();
  }

  override uptPerS(): void {
    if (this.desc.active) this.draw();
  }

  private draw(): void {
    const { boss, ranks } = SYFBM.I;
    const hasBoss = boss.isHaveBoss();
    const isRefreshing = boss.isRefreshing();
    const side = ShenYM.I.isNYStage() ? '阵营' : '仙宗';
    const title = hasBoss ? (isRefreshing ? 'BOSS刷新中' : side + MEASURES[boss.getBossRankType()]) : 'BOSS状态';
    this.topTitle.string = this.shrinkTitle.string = title;
    this.rows.active = hasBoss && !isRefreshing;
    this.desc.active = !this.rows.active;
    this.descTitle.string = hasBoss ? 'BOSS刷新倒计时' : '全部BOSS已神隐';
    const wait = Math.max(0, boss.bossRefreshTime - ShenYM.I.getSYServerTime());
    this.descTime.string = hasBoss ? TimeSpanFormat(wait, 'H:i:s') : '';
    for (const [place, name] of this.names.entries()) {
      const entry = ranks.getDamageInfoByRank(place);
      name.string = entry ? sideName(entry, true) : '虚位以待';
      this.hurts[place].string = entry ? ConvertNum(entry.Damage) : '';
    }
    const first = ranks.getDamageInfoByRank(0);
    this.firstTitle.string = hasBoss ? `当前排行第一${side}` : '';
    this.label_occupt_name.string = hasBoss ? (first ? sideName(first, true) : '虚位以待') : '全部boss已击杀';
    this.label_occupt_name.node.color = gEnoughColor(!hasBoss || (first !== undefined && ranks.isOwn(first)));
  }

  flip(): void {
    this.shrink.active = this.expansion.active;
    this.expansion.active = !this.expansion.active;
  }

  more(): void {
    SYHTRK.Show();
  }

  help(): void {
    Views.Resume.ShowId(RULES[Number(ShenYM.I.isNYStage())]);
  }
}
