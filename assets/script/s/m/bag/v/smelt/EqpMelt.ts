import type { Node } from '#engine';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { gtVpNl } from '#m/uts/gameTexts';
import type { PickYield, Yield } from '#s/com/v/PickYield';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { S2CMeltEquip } from '#types/proto';
import { BagM, ConstItem } from '../../BagM';
import { BagFn, MeltTab } from '../../ids';
import { SmlM } from '../../SmlM';
import { SmlN } from '../../SmlN';

const EFFECT = 'e/bag/ui_6528';
const EFFECT_MS = 700;
const NO_EFFECT_MS = 500;
const REWARD_MS = 300;

/** The melt window: spare equipment becomes materials. */
export class EqpMelt extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<EqpMelt>({ prefabName: 'p/m/bag/EqpMelt' });
  }

  pick!: PickYield;
  bMelt!: Node;
  autoMark!: Node;

  type = MeltTab.normal;
  /** False from the request to the end of its effect. The list stands still meanwhile, though its pieces have gone. */
  canClick = true;

  override init(): void {
    this.pick.takeButton = this.bMelt;
    this.pick.yieldOf = () => this.yieldOf(this.pick.picked.map(({ itemData }) => itemData.Id));
    RedDot.Add(RId.Bag_Smelt_Normal, this.winframe.btns[MeltTab.normal]);
    RedDot.Add(RId.Bag_smelt_Hong, this.winframe.btns[MeltTab.red]);
    this.addE(EId.On_MeltEquip, this.onMelted);
    this.addE(EId.On_Bag_Setting_Change, this.setAuto);
    this.addE(EId.On_MeltReset, this.refill);
    this.addE(EId.On_Bag_Item_Change, () => this.canClick && this.refill());
    this.setAuto();
    this.changeTab();
    if (GuideM.I.funcId !== BagFn.smelt || GuideM.I.getTaskS()) return;
    E.I.onE(EId.On_XSYD, [
      { Node: this.bMelt, tips: '熔炼装备' },
      { Node: this.winframe.btn_back, tips: '返回', NCom: true },
    ]);
  }

  override changeTab(tab = this.type): void {
    super.changeTab(tab);
    this.type = tab;
    this.refill();
    this.pick.grid.scrollTo(0, 0);
  }

  melt(): void {
    const ItemId = this.pick.pickedIds;
    if (!this.canClick) return;
    if (ItemId.length === 0) MsgToast.Show('请选择要熔炼的装备');
    else this.canClick = !SmlN.I.C2SMeltEquip({ ItemId }, () => this.isValid && this.resume());
  }

  switchAuto(): void {
    const needed = SmlM.I.gAutoVip();
    const { N, L } = gtVpNl(needed);
    if (BagM.I.Auto || RoleM.I.d.VipLevel >= needed) SmlN.I.C2SAutoMelt();
    else MsgToast.Show(`${N.toLowerCase()}${L}可使用此功能`);
  }

  showGains(): void {
    UIMgr.I.createUi({ prefabName: 'p/m/bag/SmtRwd', parent: GmMgr.I.topUI });
  }

  private setAuto(): void {
    this.autoMark.active = BagM.I.Auto !== 0;
  }

  private refill(): void {
    this.pick.show(SmlM.I.candidates(this.type), () => true);
  }

  private resume(): void {
    this.canClick = true;
    this.refill();
  }

  private yieldOf(ids: string[]): Yield {
    if (this.type === MeltTab.normal) {
      const { cNum, sNum } = SmlM.I.gNRewd(ids);
      return [
        { IId: ConstItem.Coin1, N: cNum },
        { IId: ConstItem.StroneStone, N: sNum },
      ].filter(({ N }) => N !== 0);
    }
    const gains = this.type === MeltTab.red ? SmlM.I.gRRewd(ids) : SmlM.I.GGRewd(ids);
    return [...gains].map(([IId, N]) => ({ IId, N }));
  }

  private onMelted({ NewEquip }: S2CMeltEquip): void {
    const gains = NewEquip.map(({ IId, N }) => ({ Itemid: IId, Itemnum: N }));
    this.after(this.pick.flashPicked(EFFECT) ? EFFECT_MS : NO_EFFECT_MS, this.resume);
    if (gains.length > 0) this.after(REWARD_MS, () => Views.Reward1.Show(gains));
    AudEng.I.playEffectMusic(AudioEffectUri.effect46);
  }
}
