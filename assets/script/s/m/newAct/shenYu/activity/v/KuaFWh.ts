import { Color, Label, type Node, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { TimeLimitS } from '#m/uts/durations';
import { isUnasked, setUnasked } from '#s/com/unasked';
import { Resume } from '#s/com/v/Resume';
import { DragonM } from '#s/m/dragon/DragonM';
import { ActTmTip } from '#s/m/newCht/v/ActTmTip';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { DOMAIN_RULES } from '../../ids';
import { ShenYM } from '../../ShenYM';
import { ActKHType, SYActM } from '../SYActM';
import { SYActN } from '../SYActN';
import { KuaFWI } from './KuaFWI';

const KINDS = [ActKHType.WishPerson, ActKHType.WishCamp];
const BADGES = [RId.SYAct_Wish_Person, RId.SYAct_Wish_Camp];
const RANKED = '#12a710';
const UNRANKED = '#ff3e40';
const SHOW_OWN_AFTER_MS = 100;
const QUESTION = 'KuaFWh.go';

/** The two rankings of a season's wishes, of players and of camps. */
export class KuaFWh extends CmpBse {
  toggles: Toggle[] = [];
  scrollview_list!: List;
  LabelTimeTitle!: Label;
  layouttime_node!: Node;
  LabelTime!: Label;
  /** The own figures in each ranking. */
  own: Node[] = [];

  private cur_select_act_id = 0;
  private cur_select_index = -1;

  override onLoad(): void {
    this.addE(EId.On_SYAct_Update, this.onUpdate);
    for (const [index, { node }] of this.toggles.entries()) {
      const name = Config.I.Cfg_SY_ActRank[SYActM.I.getActIdByType(KINDS[index]) ?? 0]?.Name ?? '';
      for (const label of node.getComponentsInChildren(Label)) label.string = name;
      RedDot.Add(BADGES[index], node);
    }
  }

  override onEnable(): void {
    this.changeRankType(ActKHType.WishPerson);
  }

  choose({ node }: Toggle): void {
    this.changeRankType(KINDS[Number(node.name)]);
  }

  changeRankType(kind: ActKHType): void {
    const index = kind === ActKHType.WishPerson ? 0 : 1;
    if (index === this.cur_select_index) return;
    this.cur_select_index = index;
    this.toggles[index].setSilently(true);
    this.cur_select_act_id = SYActM.I.getActIdByType(kind) ?? 0;
    SYActN.I.c_C2JSZActWishRankInfo(this.cur_select_act_id);
  }

  override uptPerS(): void {
    const end = SYActM.I.getActEndTime(this.cur_select_act_id);
    const left = Math.ceil((end - ShenYM.I.getSYServerTimeMS()) / 1000);
    this.layouttime_node.active = left > 0;
    this.LabelTimeTitle.string = left > 0 ? '活动倒计时' : '活动已结束，请尽快领取奖励';
    if (left > 0) this.LabelTime.string = TimeLimitS(left);
  }

  showTimes(): void {
    ActTmTip.Show(this.cur_select_act_id);
  }

  showRules(): void {
    Resume.ShowId(DOMAIN_RULES.wishes);
  }

  /** To the dragon's wishes or, without a dragon, to where one comes from. */
  go(): void {
    const dragon = DragonM.I;
    if (!dragon.isCanOpenDrgGMn(false)) {
      if (!dragon.isSummoned) dragon.leadToAdvent();
    } else if (isUnasked(QUESTION)) dragon.showDrgWsh();
    else {
      Views.RcdTip.Offer('<color=#8d4a2c>是否前往神龙许愿？</color>', (ticked) => {
        setUnasked(QUESTION, ticked);
        dragon.showDrgWsh();
      });
    }
  }

  renderRank(item: Node, index: number): void {
    item.need('', KuaFWI).setData(this.cur_select_act_id, index + 1);
  }

  private onUpdate(actId: number): void {
    if (actId !== this.cur_select_act_id) return;
    const model = SYActM.I;
    const length = Config.I.Cfg_SY_ActRank[actId]?.RankAll ?? 0;
    const rank = model.getMyActRank(actId);
    this.scrollview_list.numItems = length;
    this.uptPerS();
    for (const [index, node] of this.own.entries()) node.active = index === this.cur_select_index;
    const shown = this.own[this.cur_select_index];
    const label = shown.need('Label1', Label);
    label.string = rank || '未上榜';
    label.node.color = Color.from(rank ? RANKED : UNRANKED);
    shown.need('layout/Label2', Label).string = `${model.getMyActScore(actId)}`;

    // The own row, whose reward waits.
    const isDue = this.cur_select_index === 0 && !model.getActRewardState(actId) && rank > 0 && rank <= length;
    if (isDue && ShenYM.I.getSYServerTimeMS() >= model.getActEndTime(actId)) {
      this.after(SHOW_OWN_AFTER_MS, () => this.scrollview_list.scrollTo(rank - 1));
    }
  }
}
