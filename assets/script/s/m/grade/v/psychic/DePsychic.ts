import type { Label, Node, RichText } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { RoleN } from '#s/m/role/RoleN';
import { FuncType, GradeUpType } from '../../FuncType';
import { GradeM } from '../../GradeM';
import { LookState } from '../../records';
import type { LevelBrowser } from '../advance/LevelBrowser';
import { gainLine, shareLine } from '../pills/pillTexts';
import { DeTLGet } from './DeTLGet';
import type { RidingLoop } from './RidingLoop';

/** Before the first feed, in the order of the mount's attributes. */
const NOTHING_YET = ['血量', '攻击', '防御'].map((name) => ({ name, value: 0 }));

/** The mount's psychic: feed a level to its cap, wear its footprints, begin the next. */
export class DePsychic extends WinBig {
  static Show(type: number = FuncType.Horse): void {
    UIMgr.I.showWindowFrameBig<DePsychic>({ prefabName: UI_PH.DePsychic }, type);
  }

  ride!: RidingLoop;
  browser!: LevelBrowser;
  nde_fgtV!: ZhanLiNode;
  btn_huanHua!: Node;
  Atr_G!: RichText;
  Atr_F!: RichText;
  Atr_H!: RichText;
  grade_add!: Label;
  cell!: BgItem;
  ItmName!: Label;
  Ric_TS!: RichText;
  BT_TS!: Node;
  N_Full!: Node;
  N_NoFull!: Node;
  N_Tips!: Node;
  N_Grade!: Node;
  N_Tips1!: Node;

  func_type = 0;

  private get model(): GradeM {
    return GradeM.T(this.func_type);
  }

  private get reached(): number {
    return this.model.gTLUpData()?.level ?? 0;
  }

  override init([type = FuncType.Horse]: [number?]): void {
    this.func_type = type;
    this.browser.follows = false;
    this.browser.onLook = ({ animId }) => {
      this.ride.doAction(animId);
      this.stHHua();
    };
    this.addEach([EId.On_UserGrade, EId.On_Bag_Item_Change, EId.On_RoleAttr_Change], this.redraw);
    this.addE(EId.On_UserGradeUp, ({ T, F }) => T === type && F === GradeUpType.TongLing && this.onGradeGet());
    this.redraw();
  }

  on_ts_clicked(): void {
    const { useinfo, own, iCfg } = this.model.gTLInfo();
    const room = useinfo[1] - useinfo[0];
    if (room <= 0) MsgToast.Show('当前吞噬数量已达上限');
    else if (own > 0) RoleN.I.CGradeUp(this.func_type, GradeUpType.TongLing, Math.min(own, room));
    else if (iCfg) showSources(iCfg.Id);
  }

  beginNextLevel(): void {
    RoleN.I.CGradeUp(this.func_type, GradeUpType.TLing_Grade);
  }

  wear(): void {
    const { look } = this.browser;
    if (look) RoleN.I.CGradeUp(this.func_type, GradeUpType.TLing_HHua, look.skinId);
  }

  private redraw(): void {
    this.browser.show(this.model.gTLAnimD(), this.reached);
    this.stHHua();
    this.updateUseCount();
    this.updateAttrs();
  }

  private stHHua(): void {
    this.btn_huanHua.active = this.browser.look?.state === LookState.Owned;
  }

  private updateUseCount(): void {
    const { useinfo, own, iCfg } = this.model.gTLInfo();
    const isFed = useinfo[0] >= useinfo[1];
    this.Ric_TS.string = shareLine(...useinfo);
    this.N_Full.active = isFed && this.reached === this.model.gTLAnimD().length;
    this.N_NoFull.active = !this.N_Full.active;
    this.N_Grade.active = this.N_Tips1.active = isFed;
    this.BT_TS.active = this.N_Tips.active = !isFed;
    this.BT_TS.need('img_hongdian').active = own > 0 && !isFed;
    if (!iCfg) return;
    this.cell.fill({ IId: iCfg.Id, N: own }, { needName: false });
    showDarkRainBow(iCfg.Name, this.ItmName, iCfg.Quality);
  }

  private updateAttrs(): void {
    const { attrs, gradeAdd, fightValue } = this.model.gTLInfo().attr;
    const shown = attrs.length ? attrs : NOTHING_YET;
    for (const [at, line] of [this.Atr_H, this.Atr_G, this.Atr_F].entries())
      if (shown[at]) line.string = gainLine(shown[at].name, shown[at].value);
    this.grade_add.string = `坐骑进阶属性+${gradeAdd}%`;
    this.nde_fgtV.updateFP(fightValue);
  }

  /** After a feed: the one that fills the cap has earned the level's footprint. */
  private onGradeGet(): void {
    const [fed, cap] = this.model.gTLInfo().useinfo;
    const track = this.model.gTLAnimD()[this.reached - 1];
    if (track && fed >= cap && this.N_NoFull.active) DeTLGet.Show(track.animId, track.name);
  }
}
