import { feature, type Player, TAG } from '#sandbox/services';
import { type C2SEquipStars, ProtoId } from '#types/proto';

/** One feature's rules for its partners' equipment. Each answers the tag, after it has sent what changed. */
interface EquipmentRules {
  /** Without a part: all of them. */
  wear(player: Player, objId: number, part?: number): number;
  combine(player: Player, request: C2SEquipStars): number;
}

const owners = new Map<number, EquipmentRules>();

/** Call it at the top of the module that owns the function type. */
export function answerEquipment(funcId: number, rules: EquipmentRules): void {
  owners.set(funcId, rules);
}

/** The requests that the equipment of all partners shares, handed to their owners. */
export default feature({
  answers: {
    C2SEquipWear(player, { FuncId, ObjId, Pos }) {
      const Tag = owners.get(FuncId)?.wear(player, ObjId, Pos) ?? TAG.closed;
      player.send(ProtoId.S2CEquipWear_ID, { Tag, FuncId, ObjId });
    },
    C2SOneKeyEquipWear(player, { FuncId, ObjId }) {
      const Tag = owners.get(FuncId)?.wear(player, ObjId) ?? TAG.closed;
      player.send(ProtoId.S2COneKeyEquipWear_ID, { Tag, FuncId, ObjId });
    },
    C2SEquipStars(player, request) {
      const { FuncId, ObjId } = request;
      player.send(ProtoId.S2CEquipStars_ID, {
        Tag: owners.get(FuncId)?.combine(player, request) ?? TAG.closed,
        FuncId,
        ObjId,
      });
    },
  },
});
