import { FuncType } from '#s/m/grade/FuncType';
import { LineUpFn, TEAM_POSITIONS } from '#s/m/temPrt/ids';
import { attrs, feature, isInGame, isOpen, type Player, TAG } from '#sandbox/services';
import { LINE_UP_TAG } from '#table/temPrt';
import { ProtoId } from '#types/proto';
import { hasPartner, type LinedUp, leaveLineUp, lineUp } from './lineUp';
import { petOf } from './pets';

const tell = (player: Player, Tag: number = TAG.done) =>
  player.send(ProtoId.S2CTeamUnit_ID, { Tag, Unit: lineUp(player).units });

function change(player: Player, { Id, Type, Pos }: LinedUp): number {
  if (!isOpen(player, LineUpFn.teamLineUp)) return TAG.closed;
  if (Pos && !TEAM_POSITIONS.includes(Pos)) return TAG.failed;
  const fights = Type === FuncType.Pet ? petOf(player, Id)?.B : Id === String(Type) && hasPartner(player, Type);
  if (Pos && !fights) return LINE_UP_TAG.notFighting;
  leaveLineUp(player, Id);
  const state = lineUp(player);
  if (Pos) state.units = [...state.units.filter((unit) => unit.Pos !== Pos), { Id, Type, Pos }];
  return TAG.done;
}

export default feature({
  client: 's/m/temPrt',
  /** A pet that rests keeps its place while the player has it. Another kind leaves it once none of it fights. */
  afterChange(player) {
    const stays = ({ Id, Type }: LinedUp) => (Type === FuncType.Pet ? petOf(player, Id) : hasPartner(player, Type));
    const gone = lineUp(player).units.filter((unit) => !stays(unit));
    for (const { Id } of gone) leaveLineUp(player, Id);
    if (gone.length > 0 && isInGame(player)) tell(player);
  },
  partners: { [FuncType.FairyBoy]: (player) => attrs(player).Show_Kid_Boy || attrs(player).Show_Kid_Girl },
  answers: {
    C2STeamUnit: (player) => tell(player),
    C2SSetTeamUnit: (player, { Unit }) => tell(player, Unit ? change(player, Unit) : TAG.failed),
  },
});
