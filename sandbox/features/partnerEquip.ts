import { feature, type Held, type Player, TAG } from '#sandbox/services';
import { type C2SEquipForge, type C2SEquipStars, type ItemData, ProtoId, type Sent } from '#types/proto';

/** One feature's rules for its partners' equipment. Each answers the tag, after it has sent what changed. */
interface EquipmentRules {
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

const owners = new Map<number, EquipmentRules>();

/** Call it at the top of the module that owns the function type. */
export function answerEquipment(funcId: number, rules: EquipmentRules): void {
  owners.set(funcId, rules);
}

/** The requests that the equipment of all partners shares, handed to their owners. */
export default feature({
  client: 's/com/equip',
  answers: {
    C2SEquipWear(player, { FuncId, ObjId, Pos, Id }) {
      const Tag = owners.get(FuncId)?.wear(player, ObjId, Pos, Id) ?? TAG.closed;
      player.send(ProtoId.S2CEquipWear_ID, { Tag, FuncId, ObjId });
    },
    C2SOneKeyEquipWear(player, { FuncId, ObjId }) {
      const Tag = owners.get(FuncId)?.wear(player, ObjId) ?? TAG.closed;
      player.send(ProtoId.S2COneKeyEquipWear_ID, { Tag, FuncId, ObjId });
    },
    C2SEquipStars(player, request) {
      const { FuncId, ObjId } = request;
      const result = owners.get(FuncId)?.combine(player, request) ?? TAG.closed;
      const outcome = typeof result === 'number' ? { Tag: result } : { Item: result };
      player.send(ProtoId.S2CEquipStars_ID, { ...outcome, FuncId, ObjId });
    },
    C2SEquipInfo(player, { FuncId, ObjId }) {
      const tell = owners.get(FuncId)?.tell;
      if (tell) tell(player, ObjId);
      else player.send(ProtoId.S2CEquipInfo_ID, { Tag: TAG.closed });
    },
    C2SGetAllEquipData(player) {
      for (const { tell } of owners.values()) tell?.(player);
    },
    C2SEquipLevelUp(player, { FuncId, ObjId, Pos }) {
      const Tag = owners.get(FuncId)?.strengthen?.(player, ObjId, Pos) ?? TAG.closed;
      player.send(ProtoId.S2CEquipLevelUp_ID, { Tag, FuncId, ObjId, Pos: Tag ? [] : [Pos] });
    },
    C2SEquipForge(player, request) {
      const { FuncId, ObjId } = request;
      const result = owners.get(FuncId)?.forge?.(player, request) ?? TAG.closed;
      const outcome = typeof result === 'number' ? { Tag: result } : { Item: result };
      player.send(ProtoId.S2CEquipForge_ID, { ...outcome, FuncId, ObjId });
    },
    C2SEquipRefine(player, { FuncId, ObjId, Pos, Mode }) {
      const Tag = owners.get(FuncId)?.refine?.(player, ObjId, Pos, Mode) ?? TAG.closed;
      player.send(ProtoId.S2CEquipRefine_ID, { Tag, FuncId, ObjId, Pos });
    },
    C2SEquipMosaic(player, { FuncId, ObjId, Kind }) {
      player.send(ProtoId.S2CEquipMosaic_ID, { Tag: owners.get(FuncId)?.inlay?.(player, ObjId, Kind) ?? TAG.closed });
    },
  },
});
