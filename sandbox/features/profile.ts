import { toAttrLists } from '#m/mgr/RoleMD';
import { attrs, feature, person, shownAttrs } from '#sandbox/services';
import { ProtoId } from '#types/proto';

/** The card of any player. */
export default feature({
  answers: {
    C2SOtherInfo(player, { UserId }) {
      const role = UserId === attrs(player).UserId ? attrs(player) : shownAttrs(person(UserId));
      player.send(ProtoId.S2COwnerInfo_ID, { ...toAttrLists(role), UserId, MateNick: role.MateName });
    },
  },
});
