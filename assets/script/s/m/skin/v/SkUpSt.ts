import type { Label, Node, RichText, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { showPropFont } from '#m/uts/labels';
import { setSprite } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { SkName } from '#s/com/v/SkName';
import { showSkinFigure } from '#s/com/v/skinFigure';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { RoleN } from '#s/m/role/RoleN';
import { isOutfit, SKINTYPE } from '../kinds';
import type { SInfo } from '../SInfo';
import { SkinM } from '../SkinM';
import { activeMark } from './marks';

const { RoleEquip, Horse, Wing, Weapon } = FuncType;
const FASHION_PARTS = [RoleEquip, Weapon, Wing, Horse];
/** What each part of a suit is a figure of; the parts of other kinds are role figures. */
const PART_TYPES: Partial<Record<SKINTYPE, FuncType[]>> = {
  [SKINTYPE.HD]: [RoleEquip, Horse, Wing, Weapon],
  [SKINTYPE.SZT]: FASHION_PARTS,
  [SKINTYPE.YYT]: FASHION_PARTS,
};

/** One role skin or one part of a suit: its stars and attributes, and the button that activates or raises it. */
export class SkUpSt extends WinMi {
  static Show(skin: SInfo, kind: SKINTYPE, part = 0, title = '时装升星'): void {
    const size = { width: 650, height: 933 };
    UIMgr.I.showWindowFrameMiddle<SkUpSt>({ prefabName: 'p/m/skin/SkUpSt', size, title }, skin, kind, part);
  }

  power!: ZhanLiNode;
  namePlate!: SkName;
  AnimS!: Node;
  StarCnt!: Node;
  XZTitle!: Label;
  attrs!: AttrBlock;
  Ric_tip!: RichText;
  SXing!: Node;
  XZJHLb!: Label;
  material!: BgItem;
  bgcount!: Label;
  Bt_SX!: Node;
  buttonText!: Label;
  YMJ!: Node;
  /** Whether a part that is raised on another page is owned. */
  ownedMark!: Sprite;

  curdat!: SInfo;
  skintype = SKINTYPE.SZ;

  private curStarCOunt: number | undefined;
  private curItemID = 0;

  override onShow([skin, kind, part]: [SInfo, SKINTYPE, number]): void {
    this.curdat = skin;
    this.skintype = kind;
    this.StarCnt.active = kind !== SKINTYPE.HD;
    showSkinFigure(this.AnimS, PART_TYPES[kind]?.[part] ?? RoleEquip, skin);
    this.uptS();
    this.addEach([EId.On_Skin_SkinUp, EId.On_Bag_Item_Change], () => this.uptS());
    this.addE(EId.On_Skin_SkinUnlock, (id) => this.unlockSuit(id));
    this.addE(EId.On_Skin_CloSt, () => this.colse());
  }

  gCurData(): SInfo {
    const { id } = this.curdat;
    return (this.skintype === SKINTYPE.HD ? SkinM.I.gZInfo(id) : SkinM.I.gSInfo(id, true)) ?? this.curdat;
  }

  uptS(): void {
    const skin = this.gCurData();
    const kind = this.skintype;
    const growsHere = kind === SKINTYPE.SZ || isOutfit(kind);
    const canRise = growsHere && !skin.isMax;
    this.power.updateFP(skin.fv);
    this.namePlate.init({ q: skin.q, name: skin.n, starL: kind === SKINTYPE.HD ? 0 : skin.s });
    SkinM.I.upStarEvt(skin.s, this.StarCnt, SkinM.I.gSCLev(), skin.s > (this.curStarCOunt ?? skin.s));
    this.curStarCOunt = skin.s;

    const suitTitle = isOutfit(kind) ? '仙装属性' : '套装属性';
    this.XZTitle.string = kind === SKINTYPE.SZ ? '时装属性' : suitTitle;
    this.attrs.show(skin.a, null);
    this.Ric_tip.string = `<color=#533d2b>本次升星将提升仙丹使用上限</c>${inGreen(`+${SkinM.I.gSDrug()}`)}`;
    this.Ric_tip.node.active = canRise && kind === SKINTYPE.SZ;
    this.YMJ.active = growsHere && skin.isMax;
    this.ownedMark.node.active = !growsHere;
    setSprite(this.ownedMark, activeMark(skin.act));
    this.SXing.active = canRise;
    if (canRise) this.drawCost(skin);
  }

  onMain(): void {
    const { id, act, cAct } = this.gCurData();
    if (cAct) RoleN.I.Send_UnlockSkin(id);
    else if (!act) MsgToast.ShowWithColor('激活所需材料不足');
    else if (this.skintype === SKINTYPE.SZ && SkinM.I.gUItem(id).num < 1) MsgToast.ShowWithColor('升星材料不足');
    else RoleN.I.Send_SkinUp(id);
  }

  private unlockSuit(skinId: number): void {
    this.uptS();
    if (isOutfit(this.skintype) && this.gCurData().act) this.setTitle('仙装升星');
    SkinM.I.checkSknSuit(skinId);
  }

  private drawCost({ id: skinId, act }: SInfo): void {
    const { id, num } = SkinM.I.gUItem(skinId);
    if (id !== this.curItemID) this.material.fill({ IId: id }, BARE);
    this.curItemID = id;
    showPropFont(this.bgcount, num, 1);
    this.XZJHLb.string = act ? '升星消耗:' : '激活消耗:';
    this.buttonText.string = act ? '升 星' : '激 活';
    this.Bt_SX.need('red').active = num > 0;
  }
}
