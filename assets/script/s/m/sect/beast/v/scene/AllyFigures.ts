import type { Vec2 } from '#engine';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { Msg, type SectFigure } from '#types/proto';

/** In cells: beside the role, and then beside the beast. */
const OFFSETS = [
  { x: -3, y: -2 },
  { x: 3, y: 2 },
];

/** The summoned allies on the map. The server tells only who they are, so the client places them. */
export class AllyFigures {
  private shown: number[] = [];

  show(allies: readonly SectFigure[], beast?: { roleCellSerial: Vec2 }): void {
    const ids = allies.map(({ UserId }) => UserId);
    const gone = this.shown.filter((id) => !ids.includes(id) && MapMgr.I.getCharacter(id));
    for (const UserId of gone) MapMgr.I.players.protoLeveaMap(new Msg.S2CPlayerLeaveMap({ UserId }));
    this.shown = ids;
    for (const [at, ally] of allies.entries())
      this.showOtherPlayer(ally, OFFSETS[at % OFFSETS.length], beast?.roleCellSerial);
  }

  private showOtherPlayer(ally: SectFigure, offset: Vec2, lair?: Vec2): void {
    const beside = ({ x, y }: Vec2) => ({ UserId: ally.UserId, X: x + offset.x, Y: y + offset.y });
    if (!MapMgr.I.getCharacter(ally.UserId))
      MapMgr.I.players.protoEnterMap(new Msg.S2CPlayerEnterMap({ ...ally, ...beside(MapMove.I.roleCellSerial) }));
    const figure = MapMgr.I.getCharacter(ally.UserId);
    if (!figure || !lair || figure.walking.isGodInv) return;
    figure.walking.isGodInv = true;
    MapMgr.I.walks.stopAt(new Msg.S2CPlayerStopMove(beside(lair)));
  }
}
