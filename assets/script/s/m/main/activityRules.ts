/** Which timed activities the lobby lists, in what order, and which of them may push a popup. */

import type { Row } from '#m/cfg/Config';
import { MapData } from '#m/map/MapData';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { type ActShowIt, ActState, TimeActId } from '#s/m/actNte/kinds';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { DragM } from '#s/m/newAct/shenYu/vein/DragM';
import { FUNCTION } from './functionIds';
import { LobbyPlugs } from './LobbyPlugs';

const isDragonVeinOpen = () => DragM.I.isOpen();
const startHour = ({ openTime }: ActShowIt) => Number.parseInt(openTime, 10) || 0;

/** Running ones first, then by the hour of the start, latest first. */
export function listedActivities(today: readonly ActShowIt[]): ActShowIt[] {
  return today
    .filter(({ state }) => state !== ActState.Limit && state !== ActState.Closed)
    .filter(({ clientId }) => clientId !== FUNCTION.godsWar && (clientId !== FUNCTION.dragonVein || isDragonVeinOpen()))
    .sort((a, b) => b.state - a.state || startHour(b) - startHour(a));
}

export function checkIsActShow(actId: number): boolean {
  return LobbyPlugs.I.announces[actId]?.() ?? true;
}

export function mayPush({ ActId, ActType, ClientFuncId }: Row<'Cfg_Active_Data'>): boolean {
  if (!OpenLmtM.isOpen(FUNCTION.calendar) || !OpenLmtM.isOpen(ClientFuncId) || !checkIsActShow(ActId)) return false;
  if (ActType === TimeActId.Zszz_Type || ActType === TimeActId.TianTi_Type) return false;
  const isDomainsOwn = [TimeActId.GQ, TimeActId.TG, TimeActId.LM].includes(ActId);
  return MapData.I.isFieldMap || (ShenYM.I.isShow && !ShenYM.I.isSYFB && !isDomainsOwn);
}
