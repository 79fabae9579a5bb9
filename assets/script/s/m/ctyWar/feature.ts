import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { OwnExit, sceneExits } from '#s/com/SceQut';
import { FightUIType } from '#s/m/main/FightBoards';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import type { Feature } from '#s/reg/Feature';
import { CtyN } from './CtyN';

export default {
  models() {
    sceneExits[OwnExit.CityWar] = () => CtyN.I.s_Leave();
    LobbyPlugs.I.fights[BATTLE_TYPE.CityWar_Crystal] = () => ({ fightUIType: FightUIType.crystal });
  },
  packets: () => [CtyN.I],
} satisfies Feature;
