import { type Label, type Node, type Sprite, v2 } from '#engine';
import type { Keyed } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RoleN } from '#s/m/role/RoleN';
import { FuncType } from '../../FuncType';
import { GradeM } from '../../GradeM';
import { hasHint } from '../../lineState';
import { type GradeAnimData, LookState } from '../../records';
import { standLook } from '../get/standLook';
import type { AdvanceBlock } from './AdvanceBlock';
import type { LevelBrowser } from './LevelBrowser';
import type { LineSlots } from './LineSlots';
import type { TheBtn } from './TheBtn';

const VISTAS: Keyed<string> = {
  [FuncType.Horse]: 'spring',
  [FuncType.Wing]: 'heaven',
  [FuncType.Weapon]: 'ember',
};
const GUIDE_WITH_BREAK = 2;

/** The advance panel of any line: its looks and side entries, its skills and pieces, and its advancement. */
export class UpDegr extends CmpBse {
  backdrop!: Sprite;
  zhanNd!: ZhanLiNode;
  node_avatar!: Node;
  browser!: LevelBrowser;
  btn_huanHua!: Node;
  wornMark!: Node;
  btnAwd!: Node;
  btn_psychic!: Node;
  btnSLng!: TheBtn;
  lngLab!: Label;
  danLab!: Label;
  redPi!: Node;
  redTL!: Node;
  redLng!: Node;
  redLan!: Node;
  slots!: LineSlots;
  advance!: AdvanceBlock;

  FuncType = 0;

  get model(): GradeM {
    return GradeM.T(this.FuncType);
  }

  /** A living panel may be given another line. `subTarget` opens the line's skins or the mount's psychic over it. */
  stData(type: number, subTarget = 0): void {
    this.FuncType = type;
    const line = this.model.gGUpData();
    if (!line) {
      this.node.destroy();
      return;
    }
    setSprite(this.backdrop, `i/m/grade/top_${VISTAS[type] ?? 'moon'}`);
    this.browser.onLook = (look) => this.updateAvatar(look);
    this.browser.show(this.model.gAnimD() ?? [], line.level, true);
    for (const part of [this.btnSLng, this.slots, this.advance]) part.stData(type);
    this.updateUI();
    if (subTarget === FuncType.HorseSkin) this.showSkins();
    if (subTarget === FuncType.HorseTongLing) this.on_psychic_clicked();
  }

  override start(): void {
    RedDot.Add(RId.G_Award, this.btnAwd, v2(30, 30), 1, true);
    this.addEach([EId.On_UserGrade, EId.On_RoleAttr_Change, EId.On_Task_Change], this.updateUI);
    this.addEach(
      [EId.On_Bag_Item_Change, EId.On_Bag_Equip_Change, EId.On_Skin_SkinUnlock, EId.On_Skin_SkinUp],
      this.updateUI,
    );
    this.guide();
  }

  onHuanHua(): void {
    const { look } = this.browser;
    if (look) RoleN.I.Send_WearSkin(look.skinId);
  }

  showSkins(): void {
    this.model.showPartnerSkinWin(this.FuncType);
  }

  showAwards(): void {
    Views.GradeAward.Show(this.FuncType);
  }

  showSoul(): void {
    Views.DeZhuL.Show(this.FuncType);
  }

  showPills(): void {
    Views.DeLiaS.Show(this.FuncType);
  }

  on_psychic_clicked(): void {
    if (OpenLmtM.CalcLimit(FuncType.HorseTongLing)) Views.DePsychic.Show(FuncType.Horse);
  }

  private updateUI(): void {
    const { model, FuncType: type } = this;
    const line = model.gGUpData();
    if (!line) return;
    this.browser.show(model.gAnimD() ?? [], line.level);
    this.stHHua();
    this.zhanNd.show(model.gTFV(), () => this.showAttrs());
    this.lngLab.string = `Lv.${model.gZLLv()}`;
    this.danLab.string = String(model.gLSPgs()[0]);
    this.btn_psychic.active = type === FuncType.Horse && OpenLmtM.isOpen(FuncType.HorseTongLing);
    this.redPi.active = hasHint(type, 'skins');
    this.redTL.active = hasHint(type, 'psychic');
    this.redLng.active = hasHint(type, 'soul');
    this.redLan.active = hasHint(type, 'pills');
    // All lines share this badge, so it speaks for the one that is shown.
    RDM.I.ChgSta(RId.G_Award, hasHint(type, 'award'));
  }

  private updateAvatar({ animId, skinId }: GradeAnimData): void {
    standLook(this.node_avatar, this.FuncType, animId, this.model.getSkinOffsetYById(skinId));
    this.stHHua();
  }

  private stHHua(): void {
    const { state, skinId = 0 } = this.browser.look ?? {};
    this.btn_huanHua.active = state === LookState.Owned && skinId > 0;
    this.wornMark.active = state === LookState.Shown;
  }

  private showAttrs(): void {
    Views.MrAddP.ShowLine(this.FuncType);
  }

  private guide(): void {
    const guide = GuideM.I.getZT();
    if (!guide || GuideM.I.getTaskS()) return;
    if (guide.FuncId === FuncType.Weapon)
      E.I.onE(EId.On_XSYD, this.FuncType === FuncType.Weapon ? this.Do(1) : this.Do2());
    else if (guide.FuncId !== FuncType.Horse) return;
    else if (guide.TargetCount === 1) E.I.onE(EId.On_XSYD, this.Do(1));
    else if (guide.GuideType === GUIDE_WITH_BREAK) E.I.onE(EId.On_XSYD, this.Do(2));
  }

  /** The deed of kind 1 is to advance, that of kind 2 to break through. */
  private Do(kind: 1 | 2): GA[] {
    const { btnTuPo, btn_Auto } = this.advance;
    const breaking = { Node: btnTuPo, tips: '突破', ren: Number(kind === 2) };
    const auto = { Node: btn_Auto, tips: '自动升阶', ren: Number(kind === 1) };
    const back = { Node: Views.Grade.I?.winframe.btn_back, tips: '返回', NCom: true };
    if (kind === 1) return btnTuPo.active ? [breaking, auto, back] : [auto, back];
    return btnTuPo.active ? [breaking, back] : [auto, breaking, back];
  }

  /** Leads to the weapon's tab, whose panel takes over. */
  private Do2(): GA[] {
    return [{ Node: Views.Grade.I?.winframe.btns[2], tips: '光武' }];
  }
}
