import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { EQUIPMENT_PARTS, RoleFn } from './ids';
import { RoleN } from './RoleN';

export default {
  packets: () => [RoleN.I],
  badges: () => [
    { id: RId.Role_Equip, parent: RId.Role },
    { id: RId.Role_Skill, parent: RId.Role },
    ...EQUIPMENT_PARTS.map((part) => ({
      id: RId.Role_Equip + part,
      parent: RId.Role_Equip,
      when: () => BagM.I.betterEquip(FuncType.RoleEquip, part),
      on: [EId.On_Bag_Equip_Change, EId.On_Role_LevelUp],
    })),
  ],
  routes: {
    [RoleFn.window]: () => Views.RoleUI.Show(),
    [RoleFn.equipment]: () => Views.RoleUI.Show(),
  },
} satisfies Feature;
