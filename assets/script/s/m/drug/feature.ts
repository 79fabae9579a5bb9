import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { DrugM } from './DrugM';
import { DrugN } from './DrugN';
import { DrugBadge, DrugFn, DrugTab, GOD_KINDS } from './ids';

/** Pills. */
export default {
  packets: () => [DrugN.I],
  badges: () => [
    { id: RId.Role_Drug, parent: RId.Role_Equip, when: () => OpenLmtM.isOpen(DrugFn.pills) },
    {
      id: RId.Role_Drug_Tab,
      parent: RId.Role_Drug,
      when: () => DrugM.I.pills.some((row) => DrugM.I.canEat(row)),
      on: [
        EId.On_Drug_Change,
        EId.On_Bag_Item_Change,
        EId.On_RoleAttr_Change,
        EId.On_Skin_SkinUnlock,
        EId.On_Skin_SkinUp,
      ],
    },
    { id: RId.Role_God_Drug_Do, parent: RId.Role_Drug, when: () => OpenLmtM.isOpen(DrugFn.godPills) },
    ...GOD_KINDS.map((kind) => ({
      id: DrugBadge.Role_God_Drug + kind,
      parent: RId.Role_God_Drug_Do,
      when: () => DrugM.I.isGodReady(kind),
      on: [EId.On_GodDrug_Change, EId.On_Bag_Item_Change],
    })),
  ],
  routes: {
    [DrugFn.pills]: () => Views.DrugWrap.Show(DrugTab.pills),
    [DrugFn.godPills]: () => Views.DrugWrap.Show(DrugTab.godPills),
  },
} satisfies Feature;
