import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { MarryFn } from '#s/m/marry/ids';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { OpnActM } from '#s/m/newAct/opnAct/OpnActM';
import { OpnActN } from '#s/m/newAct/opnAct/OpnActN';
import { TitleIcon } from '#s/uts/TitleIcon';
import type { LiangYuanLog, S2CGetActLiangYuanLog, S2CGetActLiangYuanState } from '#types/proto';
import { MATCH_RULES } from '../ids';
import { GdMrIt } from './GdMrIt';

enum MatchState {
  single,
  claimable,
  claimed,
}

/** A title for those who marry during the season, and the couples that have it. */
export class GdMary extends BaseActivity {
  SV!: List;
  XWYD!: Node;
  SM_Lb!: Label;
  CHS!: Node;
  BT_Go!: Node;
  BT_Get!: Node;
  YLQ!: Node;

  private list: readonly LiangYuanLog[] = [];

  override onLoad(): void {
    this.addE(EId.On_S2CGetActLiangYuanState, this.onState);
    this.addE(EId.On_S2CGetActLiangYuanLog, this.onLog);
    this.addE(EId.On_S2CActLiangYuanReceive, this.askState);
    // The player comes back from the wedding to this page.
    this.addE(EId.On_RoleAttr_Change, ({ MarryPartner }) => MarryPartner && this.askState());
    this.SM_Lb.string = Config.I.getMsgC(MATCH_RULES);
    const title = Config.I.GetCfgItem(OpnActM.I.gTitId());
    if (title) TitleIcon.setTitle(title.DetailId, this.CHS);
  }

  override start(): void {
    this.askState();
    OpnActN.I.gMarD(this.actId);
  }

  goToMarry(): void {
    Link.I.To(MarryFn.marry);
  }

  claim(): void {
    OpnActN.I.gMarP(this.actId);
  }

  onRenderList(item: Node, index: number): void {
    item.need('', GdMrIt).setD(this.list[index]);
  }

  private askState(): void {
    OpnActN.I.gMarS(this.actId);
  }

  private onState({ Tag, Aid, State }: S2CGetActLiangYuanState): void {
    if (Tag || Aid !== this.actId) return;
    this.BT_Go.active = State === MatchState.single;
    this.BT_Get.active = State === MatchState.claimable;
    this.YLQ.active = State === MatchState.claimed;
  }

  private onLog({ Tag, Aid, Items }: S2CGetActLiangYuanLog): void {
    if (Tag || Aid !== this.actId) return;
    this.list = Items;
    this.XWYD.active = !Items.length;
    this.SV.node.active = Items.length > 0;
    this.SV.numItems = Items.length;
  }
}
