import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RDM } from '#s/m/redDot/RDM';
import type { Feature } from '#s/reg/Feature';
import { ActNtM } from './ActNtM';
import { ActNtN } from './ActNtN';
import { TimeActId } from './kinds';

const SERVER_BADGE = 14_040;

/** Timed activities: alarms and lobby icons. */
export default {
  models() {
    LobbyPlugs.I.announces[TimeActId.badged] = () => RDM.I.getRedState(SERVER_BADGE) > 0;
    return ActNtM.I;
  },
  packets: () => ActNtN.I,
} satisfies Feature;
