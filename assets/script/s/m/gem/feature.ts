import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { BagM } from '#s/m/bag/BagM';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { GemM } from './GemM';
import { GemN } from './GemN';
import { CUP_ITEM, CupState, GemFn, LAMP_ITEM, LAMP_SOCKETS, TaskKind, TipType } from './ids';

/** Not every step of a treasure changes the bag or the role. */
const on = [
  EId.On_Bag_Item_Change,
  EId.On_RoleAttr_Change,
  EId.On_Gem_Active,
  EId.On_Gem_StoneInfo,
  EId.On_Gem_Wish,
  EId.On_Gem_TaskCge,
];
const lamp = (id: number, when: () => boolean) => ({ id, parent: RId.ShenDeng_Btn, when });

/** Treasures: lamp, PiXiu, amulet, cup, guard spirit. */
export default {
  packets: () => GemN.I,
  badges: () =>
    [
      { id: RId.ShenDeng_Btn, parent: RId.Role_Equip, when: () => OpenLmtM.isOpen(GemFn.lamp) },
      lamp(RId.ShenDeng_Act, () => !GemM.I.isLampActive && BagM.I.getNumByIId(LAMP_ITEM) > 0),
      lamp(RId.ShengDeng_XY, () => GemM.I.isLampActive && !GemM.I.getWishTime()),
      ...LAMP_SOCKETS.map((pos) => lamp(RId.Gem_Base + pos, () => GemM.I.canRaiseStone(pos))),
      { id: RId.ZCPX_CanGet, parent: RId.Role_Equip, when: () => GemM.I.canClaim(TaskKind.pixiu) },
      { id: RId.ZLHF_CanGet, parent: RId.Role_Equip, when: () => GemM.I.canClaim(TaskKind.amulet) },
    ].map((badge) => ({ on, ...badge })),
  routes: {
    [GemFn.lamp]: () => Views.ShengDeng.Show(),
    [GemFn.guard]: () => Views.GemTp2.Show(TipType.guard),
    [GemFn.cup]: () =>
      GemM.I.gCupInf().state === CupState.none ? showSources(CUP_ITEM, '获取圣杯') : Views.GemTp2.Show(TipType.cup),
  },
} satisfies Feature;
