import type { Label, Node, RichText, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ShownSkill, SkinSkills } from '#s/com/v/SkinSkills';
import type { SkinStrip } from '#s/com/v/SkinStrip';
import type { SkName } from '#s/com/v/SkName';
import { faceOf } from '#s/com/v/SknItm';
import { showSkinFigure } from '#s/com/v/skinFigure';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RoleN } from '#s/m/role/RoleN';
import { BuffM } from '#s/m/skill/BuffM';
import { SKILLTYPE } from '#s/m/skill/kinds';
import { SkillM } from '#s/m/skill/SkillM';
import { canGrow } from '../chances';
import { SKINTYPE } from '../kinds';
import type { SInfo } from '../SInfo';
import { SkinM } from '../SkinM';
import { nextSkillStar } from '../skinSkills';
import { SBatDl } from './SBatDl';
import { SkLiaS } from './SkLiaS';
import { SknGet } from './SknGet';
import { SkUpSt } from './SkUpSt';
import { SkZhuL } from './SkZhuL';

/** The page of the role's single skins. */
export class Skin extends CmpBse {
  power!: ZhanLiNode;
  namePlate!: SkName;
  AnimS!: Node;
  BT_HH!: Node;
  wearIcon!: Sprite;
  wearText!: Label;
  WJH!: Node;
  BT_SX!: Node;
  LbBt!: Label;
  BT_ZL!: Node;
  ZLL!: Label;
  BT_LS!: Node;
  LScount!: Label;
  strip!: SkinStrip;
  attrs!: AttrBlock;
  TeshuRich!: RichText;
  skills!: SkinSkills;

  curdat: SInfo | undefined;

  override onLoad(): void {
    const redraw = () => this.curdat && this.BtnChange(this.curdat.id);
    const wearing = [EId.On_S2CWearSkin, EId.On_S2CDropSkin];
    this.addEach([...wearing, EId.On_Skin_SkinUp, EId.On_RoleAttr_Change, EId.On_Bag_Item_Change], redraw);
    this.addE(EId.On_Skin_SkinUnlock, this.skinIk);
    RedDot.Add(RId.Skin_ZL, this.BT_ZL);
    RedDot.Add(RId.SKin_LS, this.BT_LS);
  }

  override start(): void {
    if (GuideM.I.Doing && !GuideM.I.getTaskS()) E.I.onE(EId.On_XSYD, this.Do());
  }

  /** Without a skin it keeps the one shown, or starts with the one that has most to do. */
  initData(skinId = 0): void {
    this.strip.onChoose = (id) => this.BtnChange(id);
    this.BtnChange(skinId || this.curdat?.id);
  }

  BtnChange(skinId = 0): void {
    const list = SkinM.I.gList(true);
    const skin = SkinM.I.getFSkinD(list, skinId);
    this.curdat = skin;
    this.node.need('page').active = Boolean(skin);
    if (!skin) return;
    const faces = list.map((each) => faceOf(each, canGrow(each)));
    this.strip.show(faces, skin.id);
    this.power.show(skin.fv, () => SBatDl.Show(0));
    this.namePlate.init({ q: skin.q, name: skin.n, starL: skin.s });
    this.ZLL.string = `Lv.${SkinM.I.gZLInfo().lv}`;
    this.LScount.string = SkinM.I.gLSPgs().join('/');
    this.btnS(skin);
    this.attrs.show(skin.a, null);
    this.TeshuRich.string = `<color=#8d4a2c>特殊：本次升星将提升仙丹使用上限</c>${inGreen(`+${SkinM.I.gSDrug()}`)}`;
    showSkinFigure(this.AnimS, FuncType.RoleEquip, skin);
    this.skills.show(skillsOf(skin));
  }

  Do(): GA[] {
    const { curdat } = this;
    if (curdat?.cAct)
      return [
        { Node: this.BT_SX, tips: '点击激活时装' },
        { Node: this.BT_HH, tips: '点击幻化', NCom: 1 },
      ];
    return curdat?.act && !curdat.isCur ? [{ Node: this.BT_HH, tips: '点击幻化', NCom: 1 }] : [];
  }

  onMain(): void {
    if (this.curdat?.act) SkUpSt.Show(this.curdat, SKINTYPE.SZ);
    else if (this.curdat?.cAct) RoleN.I.Send_UnlockSkin(this.curdat.id);
  }

  onWear(): void {
    if (this.curdat?.isCur) RoleN.I.C2SDropSkin(this.curdat.id);
    else if (this.curdat) RoleN.I.Send_WearSkin(this.curdat.id);
  }

  onSoul(): void {
    SkZhuL.Show();
  }

  onSpirit(): void {
    SkLiaS.Show();
  }

  private btnS(skin: SInfo): void {
    this.BT_HH.active = skin.act;
    setSprite(this.wearIcon, skin.isCur ? 'i/m/skin/btn_tuoxia' : 'i/com/g/btn_zhanshen_pifu_huanhua');
    this.wearText.string = skin.isCur ? '脱下' : '幻化';
    this.BT_SX.active = skin.act || skin.cAct;
    this.WJH.active = !this.BT_SX.active;
    this.LbBt.string = skin.act ? '升 星' : '激 活';
    this.BT_SX.need('red').active = canGrow(skin);
  }

  /** A hidden skin was in no list between the change of the bag and its record, so it is chosen again. */
  private skinIk(skinId: number): void {
    const skin = this.node.activeInHierarchy && SkinM.I.gList().find(({ id }) => id === skinId);
    this.BtnChange(skin ? skinId : this.curdat?.id);
    if (!skin) return;
    SknGet.Show((popup) => popup.setD(skin, (id) => SkinM.I.checkSknSuit(id), skinId));
  }
}

function skillsOf({ id, s, act }: SInfo): ShownSkill[] {
  return SkinM.I.gSkillList(id, s).map((cell) => {
    const level = Number(cell.Level);
    const textAt = (at: number) => (cell.TypeS ? SkillM.I.gDesc(cell.Id, at) : BuffM.I.incDesc(cell.Id, at));
    const Desc = textAt(level);
    const steps = { level, Desc, NDesc: textAt(level + 1), NLev: nextSkillStar(id, s, cell) };
    const skill = { name: cell.Name ?? '', iconId: Number(cell.Icon), type: 0, ...steps };
    const open = () =>
      Views.FSkTip.Show((tip) => tip.upUi(skill, cell.Id, cell.Quality, { type: SKILLTYPE.SK_SZ, isActive: act }));
    return { cell: { ...cell, Active: act }, desc: Desc, open };
  });
}
