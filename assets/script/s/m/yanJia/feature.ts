import type { LinkParam } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { PARTS } from '#s/com/equip/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { lineBadge } from '#s/m/grade/lineState';
import { RId } from '#s/m/redDot/RId';
import { hasSkinWork } from '#s/m/skin/chances';
import { SkinFn } from '#s/m/skin/ids';
import { SkinM } from '#s/m/skin/SkinM';
import type { Feature } from '#s/reg/Feature';
import { MechaBadge, MechaFn, MechaPage, MechaTab } from './ids';
import { YanJM } from './YanJM';
import { YanJN } from './YanJN';

const to =
  (tab: MechaTab, page = MechaPage.mecha) =>
  (link: LinkParam) =>
    Views.YJPan.Show(tab, page, Number(link.param1) || 0);

function badges() {
  const model = YanJM.I;
  const leaf = (id: number, parent: number, fn: number, when: () => boolean, ...on: readonly string[]) => ({
    id,
    parent,
    when: () => OpenLmtM.isOpen(fn) && when(),
    on: [EId.On_Bag_Item_Change, EId.On_Role_LevelUp, ...on],
  });
  const gear = [EId.On_EquipInfo, EId.On_Bag_Equip_Change];
  const skins = [EId.On_YJAct, EId.On_Skin_SkinUnlock, EId.On_Skin_SkinUp, EId.On_SkinExtChange];
  const canFit = () => model.canActivate() || model.gHaveCoreAct() || PARTS.some((slot) => model.gPartRedS(slot));
  const canForge = () => model.gSuitInfo().some(({ Typ }) => model.gSuitRed(Typ).suit_Red);
  const canRaiseCore = () => model.sortCoreList(1).some((core) => model.hasCoreWork(core));
  const canDress = () => model.gYJActState() && hasSkinWork(FuncType.YanJa);
  const canCast = () =>
    model.gYJActState() &&
    SkinM.I.skinExtRedList(SkinM.I.gGoldSkinLiByType(FuncType.YanJa), FuncType.YanJa).includes(1);
  const canFeed = () =>
    model.canRaiseSoulSkill() ||
    model.gBHAnyData().infoArr.some((soul) => !soul.isFull && model.owner.count(soul.ItemID) > 0);
  return [
    { id: RId.YanJSign, parent: RId.YanJIcon },
    { id: RId.YanJ_Btn, parent: RId.YanJSign },
    leaf(MechaBadge.Mecha_Fitting, RId.YanJ_Btn, FuncType.YanJia, canFit, ...gear),
    leaf(RId.YJSkin_Btn, RId.YanJ_Btn, FuncType.YanJia, canDress, ...skins),
    leaf(RId.YJSuit_Btn, RId.YanJSign, MechaFn.suits, canForge, ...gear),
    leaf(RId.YJCore_Btn, RId.YanJSign, MechaFn.cores, canRaiseCore, ...gear),
    leaf(RId.YanJZhuJa, RId.YanJIcon, SkinFn.mechaArmour, canCast, ...skins),
    leaf(RId.YJBH_Sign, RId.YanJIcon, MechaFn.soldierSouls, canFeed, EId.On_YJBHData),
    lineBadge(FuncType.YanJBW, RId.G_YanJBW, RId.YanJIcon),
  ];
}

export default {
  packets: () => YanJN.I,
  badges,
  routes: {
    [FuncType.YanJia]: to(MechaTab.mecha),
    [FuncType.YanJa]: to(MechaTab.mecha),
    [MechaFn.suits]: to(MechaTab.mecha, MechaPage.suits),
    [MechaFn.cores]: to(MechaTab.mecha, MechaPage.cores),
    [SkinFn.mechaArmour]: to(MechaTab.casting),
    [MechaFn.soldierSouls]: to(MechaTab.soldierSouls),
    [FuncType.YanJBW]: to(MechaTab.guard),
  },
} satisfies Feature;
