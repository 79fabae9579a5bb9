import { EquipFuncId, MosaicKind, PARTS, SOCKETS } from '#s/com/equip/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { feature, grant, isOpen, type Player, TAG } from '#sandbox/services';
import { GEAR_ITEM, pieceId, runeId } from '#table/fairyGear';
import { combine, gearShare, inlay, reachDreamLand, strengthen, tellGear, wear } from './gear';

const LAST_PART_OPENS = [2, 5] as const;

function told<Result>(player: Player, change: () => Result): Result | number {
  if (!isOpen(player, FuncType.FairyCx)) return TAG.closed;
  const result = change();
  tellGear(player);
  return result;
}

const each = (ids: number[], N = 1) => ids.map((IId) => ({ IId, N }));

/** The merged fairy's equipment and rune stones. */
export default feature({
  client: 's/com/equip',
  strength: gearShare,
  onVeteran(player) {
    reachDreamLand(player, ...LAST_PART_OPENS);
    grant(player, [
      each(Object.values(GEAR_ITEM), 3000),
      each(PARTS.flatMap((part) => [pieceId(part, 2), pieceId(part, 4)])),
      each([pieceId(1, 5, 1)], 5),
      each(
        SOCKETS.map((socket) => runeId(socket, 3)),
        2,
      ),
    ]);
  },
  visits: [
    { title: 'Fairies: the merged fairy wears her equipment', query: { veteran: 1, merged: 1, fairyGear: 1 } },
    { title: 'Fairies: two parts wait for the dream land', query: { veteran: 1, merged: 1, dreamLand: 0 } },
  ],
  onVisit(player, { fairyGear, dreamLand }) {
    if (dreamLand) reachDreamLand(player, Number(dreamLand), 0);
    if (!fairyGear) return;
    player.quietly(() => {
      wear(player);
      inlay(player, MosaicKind.Inlay);
      grant(player, each(SOCKETS.map((socket) => runeId(socket, 5))));
    });
  },
  commands: {
    dreamland(player, chapter, stage) {
      reachDreamLand(player, chapter, stage);
      tellGear(player);
    },
  },
  equipment: {
    [EquipFuncId.TXHT]: {
      tell: tellGear,
      wear: (player, _, part) => told(player, () => wear(player, part)),
      combine: (player, request) => told(player, () => combine(player, request)),
      strengthen: (player, _, part) => told(player, () => strengthen(player, part)),
      inlay: (player, _, kind) => told(player, () => inlay(player, kind)),
    },
  },
});
