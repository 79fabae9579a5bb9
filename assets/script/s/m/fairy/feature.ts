import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { CEquipM } from '#s/com/equip/CEquipM';
import { BreakKind, EquipFuncId } from '#s/com/equip/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { lineBadge } from '#s/m/grade/lineState';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import { hasSkinWork } from '#s/m/skin/chances';
import { SkinFn } from '#s/m/skin/ids';
import { SkinM } from '#s/m/skin/SkinM';
import type { Feature } from '#s/reg/Feature';
import { canRaiseStone, canStarUp, canStrengthen, canWear, hasScrap, stoneWork } from './chances';
import { FairyM } from './FairyM';
import { FairyN } from './FairyN';
import { FairyBadge, FairyFn, FairyTab, POSITIONS } from './ids';

const { Fairy, FairyCx, FairyClass, FaQi } = FuncType;
const { TXHT } = EquipFuncId;
const { Fairy_Merge, Fairy_Gear, Fairy_Inlay } = FairyBadge;

const isMerged = () => FairyM.I.merge.PetAMergeActive > 0;
const anyFairy = (op: number) =>
  FairyM.I.getFairyList().some(({ Cfg_Item }) => FairyM.I.FayCanOper(Cfg_Item.PetAId, op));
const canAscend = () => SkinM.I.skinExtRedList(SkinM.I.gGoldSkinLiByType(FairyCx), FairyCx).includes(1);

function badges(): Badge[] {
  const on = [
    EId.On_Bag_Item_Change,
    EId.On_Fairy_List,
    EId.On_Fairy_Merge,
    EId.On_EquipInfo,
    EId.On_Role_LevelUp,
    EId.On_Skin_SkinUnlock,
    EId.On_Skin_SkinUp,
    EId.On_SkinExtChange,
  ];
  const under = (parent: number, rules: Record<number, () => unknown>) =>
    Object.entries(rules).map(([id, when]) => ({ id: Number(id), parent, when, on }));
  const rank = lineBadge(FairyClass, RId.G_Fairy_ClassLabel, RId.PETA);
  return [
    { id: RId.PETA, when: () => OpenLmtM.isOpen(Fairy), on },
    { ...rank, when: () => FairyM.I.getFightFairy() && rank.when?.(), on: [...(rank.on ?? []), EId.On_Fairy_List] },
    lineBadge(FaQi, RId.G_FAQI, RId.PETA),
    ...under(RId.PETA, {
      [RId.PETA_LevelUp_Label]: () => anyFairy(1),
      [RId.PETA_StarUp_Label]: () => anyFairy(2),
      [RId.G_Fairy_HT]: () => OpenLmtM.isOpen(FairyCx),
      [RId.G_Fairy_SkinExct]: () => isMerged() && OpenLmtM.isOpen(SkinFn.fairyAscension) && canAscend(),
    }),
    { id: Fairy_Merge, parent: RId.G_Fairy_HT },
    ...under(RId.G_Fairy_HT, {
      [Fairy_Gear]: isMerged,
      [Fairy_Inlay]: isMerged,
      [FairyBadge.Fairy_Strengthen]: () => isMerged() && canStrengthen(),
    }),
    ...under(Fairy_Merge, {
      [FairyBadge.Fairy_Positions]: () => FairyM.I.canActivateMerge() || POSITIONS.some((at) => FairyM.I.canFill(at)),
      [RId.G_Fairy_HT_Skin]: () => isMerged() && hasSkinWork(FairyCx),
    }),
    ...under(Fairy_Gear, {
      [FairyBadge.Fairy_Wear]: canWear,
      [RId.G_Fairy_HT_Star]: canStarUp,
      [RId.G_Fairy_HT_Break]: () => hasScrap(BreakKind.Equipment),
    }),
    ...CEquipM.I.gStarQList(TXHT).map((quality) => ({
      id: FairyBadge.Fairy_StarQuality + quality,
      when: () => CEquipM.I.rStarUp3(quality, TXHT),
      on,
    })),
    ...under(Fairy_Inlay, {
      [RId.G_Fairy_HT_In_OKEquip]: () => stoneWork() === 'inlay',
      [RId.G_Fairy_HT_In_Change]: () => stoneWork() === 'replace',
      [RId.G_Fairy_HT_In_UpLv]: canRaiseStone,
      [RId.G_Fairy_HT_Break1]: () => hasScrap(BreakKind.Stone),
    }),
  ];
}

export default {
  models: () => FairyM.I,
  packets: () => FairyN.I,
  badges,
  routes: {
    [Fairy]: ({ param1, param2 }) => Views.FairyP.Show(Number(param1) || 0, Number(param2) || 0),
    [FairyFn.item]: ({ param3 }) => Views.FairyP.Show(FairyTab.level, Config.I.GetCfgItem(Number(param3))?.DetailId),
    [FairyCx]: ({ param1 }) => Views.FairyP.Show(FairyTab.merged, Number(param1) || 0),
    [SkinFn.fairyAscension]: ({ param1 }) => Views.FairyP.Show(FairyTab.ascension, Number(param1) || 0),
    [FairyClass]: () => Views.FairyP.Show(FairyTab.rank),
    [FaQi]: () => Views.FairyP.Show(FairyTab.artifact),
  },
} satisfies Feature;
