import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { KingBadge, KingFn, KingTab } from './ids';
import { WZTZM } from './WZTZM';
import { WZTZN } from './WZTZN';

function badges() {
  const model = WZTZM.I;
  const suits = rowsOf(Config.I.Cfg_King_Suit_Data).map(({ Id }) => Id);
  const on = [EId.On_WZTZ_Data_Change, EId.On_Bag_Item_Change, EId.On_Role_LevelUp, RoleM.I.getAttrEId('FeiShengId')];
  const tab = (id: RId, first: number, opensWith: KingFn, holds: (suit: number) => boolean) => [
    { id, parent: RId.KingSuit_Start },
    ...suits.map((suit) => {
      const when = () => OpenLmtM.isOpen(opensWith) && holds(suit);
      return { id: first + suit - 1, parent: id, when, on };
    }),
  ];
  const ifReached = (holds: (suit: number) => boolean) => (suit: number) => !model.gLimit(suit) && holds(suit);
  return [
    { id: RId.KingSuit_Start, parent: RId.Role_Equip },
    ...tab(
      RId.KingSuit_Equip,
      RId.KingSuit_Equip1,
      KingFn.suit,
      ifReached((suit) => model.canEquip(suit)),
    ),
    ...tab(
      RId.KingSuit_Life,
      RId.KingSuit_Life1,
      KingFn.life,
      ifReached((suit) => model.canLightLife(suit)),
    ),
    ...tab(
      RId.KingSuit_Wing,
      RId.KingSuit_Wing1,
      KingFn.wing,
      ifReached((suit) => model.gCanInStone(suit) || model.canStarWing(suit)),
    ),
    ...tab(RId.KingSuit_DaZao, KingBadge.King_Forge, KingFn.suit, (suit) => model.hasForgeWork(suit)),
    { id: RId.KingSuit_DaZao_RseBtn, parent: RId.KingSuit_DaZao, when: () => model.hasUseless(), on },
  ];
}

/** King suits. */
export default {
  packets: () => [WZTZN.I],
  badges,
  routes: {
    [KingFn.suit]: () => Views.WZTZ.Show(KingTab.suit),
    [KingFn.life]: () => Views.WZTZ.Show(KingTab.life),
    [KingFn.wing]: () => Views.WZTZ.Show(KingTab.wing),
    [KingFn.forge]: () => Views.WZTZ.Show(KingTab.forge),
  },
} satisfies Feature;
