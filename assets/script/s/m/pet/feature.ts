import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { FuncType } from '#s/m/grade/FuncType';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { PetBadge, PetFn } from './ids';
import { PetTab, RaisingTab, RecyclingTab } from './kinds';
import { PetM } from './PetM';
import { PetN } from './PetN';
import { raisingBadges } from './raisingBadges';

const cultivate = (tab: RaisingTab) => (PetM.I.viewed ? Views.PYang.Show(tab) : Views.Pet.Show());

export default {
  models() {
    const pets = PetM.I;
    LobbyPlugs.I.due.btnHe = () => RDM.I.isRed(RId.Pet_TU_Jian);
    LobbyPlugs.I.due.tuteng = () => pets.TotemPushState;
  },
  badges: () => [
    ...raisingBadges(),
    {
      id: PetBadge.Pet_Deploy,
      parent: PetBadge.Pet_Main,
      when: () => PetM.I.refreshTxRed(),
      on: [EId.On_S2CAllPet2, EId.On_PetAttrChg, RoleM.I.getAttrEId('Level'), RoleM.I.getAttrEId('VipLevel')],
    },
  ],
  routes: {
    [FuncType.Pet]: () => Views.Pet.Show(),
    [PetFn.skills]: () => Views.Pet.Show(PetTab.skills),
    [PetFn.devour]: () => Views.Pet.Show(PetTab.devour),
    [PetFn.wash]: () => cultivate(RaisingTab.wash),
    [PetFn.rebirth]: () => cultivate(RaisingTab.rebirth),
    [PetFn.recycling]: () => Views.PetTrf.Show(),
    [PetFn.undoAwakening]: ({ param1 }) => Views.PetTrf.Show(RecyclingTab.undoAwakening, String(param1 || '')),
    [PetFn.conversion]: ({ param1 }) => Views.PetTrf.Show(RecyclingTab.conversion, String(param1 || '')),
    [PetFn.composing]: ({ param3 }) => Views.PetCpd.ShowFor(Number(param3)),
    [FuncType.DSGL]: ({ param1 }) =>
      Views.DSGLBig.Show(0, Number(param1) || rowsOf(Config.I.Cfg_PetEvolution)[0]?.PetId),
    [PetFn.awakening]: () => PetM.I.gPetAwaLimit(true) && Views.Pet.Show(PetTab.awakening),
    [PetFn.totems]: ({ param2 }) => Views.Pet.Show(PetTab.totems, Number(param2) || 0),
  },
  packets: () => PetN.I,
} satisfies Feature;
