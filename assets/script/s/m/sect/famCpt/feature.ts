import { BATTLE_TYPE } from '#m/cfg/BtlCfg';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { MatchTab } from '#s/m/arena/hubTabs';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import { ShopM } from '#s/m/shop/ShopM';
import type { Feature } from '#s/reg/Feature';
import { FamCptM } from './FamCptM';
import { FamCptN } from './FamCptN';
import { FamCptBadge, FamCptFn, TEAM_SIZE } from './ids';

function leaf(id: number, when: (model: FamCptM, role: RoleM['d']) => boolean) {
  const attrs = (['FamilyId', 'FamilyJJC_Times', 'FamilyJJC_TimesLeft'] as const).map((name) =>
    RoleM.I.getAttrEId(name),
  );
  return {
    id,
    parent: RId.Arena_JZJJ,
    on: [EId.On_S2CFamilyJJCData, EId.On_scFamStat, EId.On_scFamGetAward, ...attrs],
    when: () => Boolean(RoleM.I.d.FamilyId) && OpenLmtM.isOpen(FamCptFn.arena) && when(FamCptM.I, RoleM.I.d),
  };
}

/** Family arena. */
export default {
  models() {
    LobbyPlugs.I.fights[BATTLE_TYPE.Family_Fight] = () => ({ allcanSkipRound: 1, roundNum: TEAM_SIZE });
  },
  packets: () => [FamCptN.I],
  badges: () => [
    leaf(FamCptBadge.FamCpt_Team, (model) => model.famState > 0 && !model.gisMatch()),
    leaf(FamCptBadge.FamCpt_Match, (model) => model.canMatch),
    leaf(FamCptBadge.FamCpt_Prize, (model, role) =>
      model.getML().some(({ Round, priState }) => !priState && Round <= role.FamilyJJC_Times),
    ),
  ],
  routes: {
    [FamCptFn.arena]: () => Views.MatchP.Show(MatchTab.family),
    [FamCptFn.shop]: () => ShopM.I.openTypeOf(FamCptFn.shop),
  },
} satisfies Feature;
