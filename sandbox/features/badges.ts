import { RId } from '#s/m/redDot/RId';
import { feature, type Player, slice } from '#sandbox/feature';
import { ProtoId } from '#types/proto';

/** The states of the badges that the server keeps, by badge id. */
const states = slice(() => new Map<number, number>());

function sendBadges(player: Player): void {
  const States = [...states(player)].map(([RedDotId, State]) => ({ RedDotId, State }));
  player.send(ProtoId.S2CRedDotState_ID, { States });
  // Told once: the client may have lit it again by then.
  for (const { RedDotId, State } of States) if (!State) states(player).delete(RedDotId);
}

/** 1 shows the badge until the client reports that the player has seen it. */
export function setBadge(player: Player, id: number, state: number): void {
  states(player).set(id, state);
  sendBadges(player);
}

/** Several at once, by id; nothing is sent unless one of them changes. */
export function setBadges(player: Player, lit: [id: number, isLit: boolean][]): void {
  const changed = lit.filter(([id, isLit]) => (states(player).get(id) === 1) !== isLit);
  for (const [id, isLit] of changed) states(player).set(id, Number(isLit));
  if (changed.length) sendBadges(player);
}

export default feature({
  client: 's/m/redDot',
  onLogin: sendBadges,
  answers: {
    C2SAnyRedPoint: (player, { RedId, State }) => setBadge(player, RedId, State),
    C2SActRechargeShopHideRed: (player, { Actid }) => setBadge(player, RId.ActBase + Actid, 0),
  },
});
