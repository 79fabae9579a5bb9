import { Config } from '#m/cfg/Config';
import { MapMgr } from '#m/mgr/MapMgr';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { DRAGON_COUNTDOWN, Enum_ActivityType } from '#s/m/activy/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import { hasSkinWork } from '#s/m/skin/chances';
import type { Feature } from '#s/reg/Feature';
import { DragonM } from './DragonM';
import { DragonN } from './DragonN';
import { DragonBadge, DragonFn, EXCHANGE_MALL, SoulBagTab, WISH_ACT } from './ids';

function models(): void {
  const model = DragonM.I;
  MapMgr.I.isDragonDue = () => model.isDue;
  MapMgr.I.showDragonPrompt = () => model.showAdvent();
  ActKinds.I.add(Enum_ActivityType.DrgWsh, { open: () => model.showDrgWsh() });
  ActKinds.I.byId[DRAGON_COUNTDOWN] = { open: () => model.showAdvent() };
}

function badges() {
  const model = DragonM.I;
  const leaf = (id: number, parent: number | undefined, when: () => boolean, ...on: string[]) => ({
    id,
    parent,
    when: () => model.isSummoned && when(),
    on: [EId.On_SLStarUp, EId.On_Bag_Item_Change, ...on],
  });
  const canRaise = () => model.isCanOneKeyByPy() || model.canAdvance();
  return [
    { id: RId.SLPY, parent: RId.SLMain },
    { id: RId.SLLH, parent: RId.SLMain },
    { id: DragonBadge.Dragon_Advent, parent: RId.SLLH, when: () => model.isDue },
    leaf(DragonBadge.Dragon_Raise, RId.SLPY, canRaise, EId.On_Role_LevelUp),
    leaf(RId.Red_SL_Skin, RId.SLPY, () => hasSkinWork(FuncType.DrgTrain), EId.On_Skin_SkinUp),
    leaf(RId.SLSX_Main, RId.SLMain, () => model.canLightUp()),
    leaf(DragonBadge.Dragon_Slots, RId.SLLH, () => model.slotFlags().includes(true)),
    leaf(DragonBadge.Dragon_Wish, RId.ActBase + WISH_ACT, () => model.canWish(), EId.On_DrgWshData),
  ];
}

const enter = () => DragonM.I.enter();
const showExchange = () => {
  const tab = (Config.I.Cfg_ShopCityType_Data[EXCHANGE_MALL]?.ShopId ?? 1) - 1;
  Views.ShopP.Show(tab, EXCHANGE_MALL);
};

export default {
  models,
  packets: () => DragonN.I,
  badges,
  routes: {
    [DragonFn.advent]: enter,
    [DragonFn.dragon]: ({ param1 }) => DragonM.I.enter(Number(param1) || 0),
    [DragonFn.cultivation]: enter,
    [DragonFn.wish]: () => DragonM.I.showDrgWsh(),
    [DragonFn.soulBag]: () => Views.DragOp.Show(SoulBagTab.bag),
    [DragonFn.decompose]: () => Views.DragOp.Show(SoulBagTab.decompose),
    [DragonFn.exchange]: showExchange,
  },
} satisfies Feature;
