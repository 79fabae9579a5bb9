import { toAttrLists } from '#m/mgr/RoleMD';
import { blockedBy } from '#sandbox/chat/talk';
import { attrs, CAST, feature, type Person, person, shownAttrs } from '#sandbox/services';
import { gearId } from '#table/items';
import { ProtoId } from '#types/proto';

const PARTS = 10;

/** A whole set, as good as the person is strong. */
function gearOf({ might }: Person) {
  const quality = (part: number) => Math.max(1, Math.round(5 * might) - Number(part % 3 === 0));
  return Array.from({ length: PARTS }, (_, at) => ({
    IId: gearId(Math.round(2 * might), at + 1, quality(at + 1)),
    N: 1,
  }));
}

/** The card of any player. */
export default feature({
  answers: {
    C2SOtherInfo(player, { UserId }) {
      const role = UserId === attrs(player).UserId ? attrs(player) : shownAttrs(person(UserId));
      const Shield = Number(blockedBy(player).has(UserId));
      const Rank = 1 + CAST.filter(({ FightValue }) => FightValue > (role.FightValue ?? 0)).length;
      const lists = toAttrLists({ ...role, QieCuo_FuncOpen: 1 });
      player.send(ProtoId.S2COwnerInfo_ID, { ...lists, UserId, MateNick: role.MateName, Shield, Rank });
      player.send(ProtoId.S2COtherInfoEquip_ID, { UserId, Items: gearOf(person(UserId)) });
    },
  },
});
