import { feature, type Held, type Player, TAG } from '#sandbox/services';
import type { C2SEquipForge, C2SEquipStars, ItemData, Sent } from '#types/proto';

/** One feature's rules for its partners' equipment. Each answers the tag, after it has sent what changed. */
export interface EquipmentRules {
  /** Without a part: all of them. */
  wear(player: Player, objId: number, part?: number, instanceId?: string): number;
  /** May answer the new piece in place of the tag 0. */
  combine(player: Player, request: C2SEquipStars): Held | number;
  /** Sends the owner's records; without an object, all of them. */
  tell?(player: Player, objId?: number): void;
  strengthen?(player: Player, objId: number, part: number): number;
  /** Answers the piece that was made, in place of the tag 0. */
  forge?(player: Player, request: C2SEquipForge): Sent<ItemData> | number;
  refine?(player: Player, objId: number, part: number, mode: number): number;
  inlay?(player: Player, objId: number, kind: number): number;
}

const rulesFor = (player: Player, funcId: number) => player.world.rules('equipment')[funcId];

/** The requests that the equipment of all partners shares, handed to their owners. */
export default feature({
  client: 's/com/equip',
  answers: {
    C2SEquipWear(player, { FuncId, ObjId, Pos, Id }, respond) {
      const Tag = rulesFor(player, FuncId)?.wear(player, ObjId, Pos, Id) ?? TAG.closed;
      respond({ Tag, FuncId, ObjId });
    },
    C2SOneKeyEquipWear(player, { FuncId, ObjId }, respond) {
      const Tag = rulesFor(player, FuncId)?.wear(player, ObjId) ?? TAG.closed;
      respond({ Tag, FuncId, ObjId });
    },
    C2SEquipStars(player, request, respond) {
      const { FuncId, ObjId } = request;
      const result = rulesFor(player, FuncId)?.combine(player, request) ?? TAG.closed;
      const outcome = typeof result === 'number' ? { Tag: result } : { Item: result };
      respond({ ...outcome, FuncId, ObjId });
    },
    C2SEquipInfo(player, { FuncId, ObjId }, respond) {
      const tell = rulesFor(player, FuncId)?.tell;
      if (tell) tell(player, ObjId);
      else respond({ Tag: TAG.closed });
    },
    C2SGetAllEquipData(player) {
      for (const rules of Object.values(player.world.rules('equipment'))) rules?.tell?.(player);
    },
    C2SEquipLevelUp(player, { FuncId, ObjId, Pos }, respond) {
      const Tag = rulesFor(player, FuncId)?.strengthen?.(player, ObjId, Pos) ?? TAG.closed;
      respond({ Tag, FuncId, ObjId, Pos: Tag ? [] : [Pos] });
    },
    C2SEquipForge(player, request, respond) {
      const { FuncId, ObjId } = request;
      const result = rulesFor(player, FuncId)?.forge?.(player, request) ?? TAG.closed;
      const outcome = typeof result === 'number' ? { Tag: result } : { Item: result };
      respond({ ...outcome, FuncId, ObjId });
    },
    C2SEquipRefine(player, { FuncId, ObjId, Pos, Mode }, respond) {
      const Tag = rulesFor(player, FuncId)?.refine?.(player, ObjId, Pos, Mode) ?? TAG.closed;
      respond({ Tag, FuncId, ObjId, Pos });
    },
    C2SEquipMosaic: (player, { FuncId, ObjId, Kind }, respond) =>
      respond({ Tag: rulesFor(player, FuncId)?.inlay?.(player, ObjId, Kind) ?? TAG.closed }),
  },
});
