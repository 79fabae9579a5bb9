import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { SwordBadge } from './ids';
import { cellIds } from './rows';
import { SwordIndex } from './SwordIndex';
import { SWORD_TABS, SwordM } from './SwordM';
import { SwordN } from './SwordN';

function badges() {
  const model = SwordM.I;
  const cleared = RoleM.I.getAttrEId('SwordSoulTowerStageMax');
  const leaf = (id: number, parent: number, fn: number, when: () => boolean, ...on: readonly string[]) => ({
    id,
    parent,
    when: () => OpenLmtM.isOpen(fn) && model.hasFloorFor(fn) && when(),
    on: [EId.On_Bag_Item_Change, EId.On_Role_LevelUp, EId.On_S2CSwordSoulEquip, cleared, ...on],
  });
  const steps = [EId.On_S2CSwordSoulStarUp, EId.On_S2CSwordSoulStarDown, EId.On_S2CSwordSoulStrength];
  const hasSlotWork = () => cellIds().some((id) => model.canLevelUp(id) || model.isNeedChange(id));
  const canSynthesise = () => model.getHeCheng().some(({ ids }) => ids.some((id) => model.getCanSynthById(id)));
  const canStarUp = () => model.catalogueIds().some((id) => model.canStarUp(id));
  const canCultivate = () => SwordIndex.I.jz_ids.some((id) => model.jz.isShowRed(id));
  return [
    { id: RId.Role_SwdJH, parent: RId.Role_Equip },
    { id: RId.SwdJH_Page_1, parent: RId.Role_SwdJH },
    leaf(SwordBadge.Sword_Slots, RId.SwdJH_Page_1, FuncType.SwordH, hasSlotWork),
    leaf(
      RId.SwdJH_BtnFj,
      RId.SwdJH_Page_1,
      FuncType.SwordH,
      () => model.hasResolveWork(),
      EId.On_S2CSwordSoulResolveQuality,
    ),
    leaf(RId.SwdJH_Page_2, RId.Role_SwdJH, FuncType.SwdHHC, canSynthesise),
    { id: RId.SwdJH_Page_3, parent: RId.Role_SwdJH },
    leaf(RId.SwdTL_Soul_1, RId.SwdJH_Page_3, FuncType.SwrdTL, canStarUp, ...steps),
    leaf(RId.SwdTL_BtnMaster, RId.SwdJH_Page_3, FuncType.SwrdTL, () => model.canRaiseMaster(), ...steps),
    leaf(RId.SwdJH_Page_4, RId.Role_SwdJH, FuncType.SwrdJZ, canCultivate, ...model.jz.changes),
  ];
}

export default {
  models: () => SwordM.I,
  packets: () => SwordN.I,
  badges,
  routes: {
    [FuncType.SwordSoul]: () => SwordM.I.showSwordSoulMain(),
    ...Object.fromEntries(SWORD_TABS.map((id) => [id, () => SwordM.I.showSwordSoulMain(id)])),
  },
} satisfies Feature;
