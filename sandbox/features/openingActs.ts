import { isMarried } from '#sandbox/marry/couple';
import {
  attrs,
  feature,
  grant,
  isRunning,
  NEIGHBOURS,
  type Player,
  perRound,
  secondsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { Cfg_ActCfg } from '#table/openingActs';
import { ProtoId } from '#types/proto';

const [{ CfgValue: WEDDING_TITLE }] = Cfg_ActCfg;
const HOUR = 3600;

const wedding = perRound(() => ({ claimedAt: 0 }));

function weddingState(player: Player, actId: number): number {
  if (wedding(player, actId).claimedAt) return 2;
  return Number(isMarried(player));
}

/** Other couples, and the player's own claim. */
function weddingLog(player: Player, actId: number) {
  const others = [0, 1, 2, 3].map((at) => ({
    ...{ Nick: NEIGHBOURS[2 * at].Nick, MateNick: NEIGHBOURS[2 * at + 1].Nick },
    Timestamp: secondsOf(player) - (3 * at + 2) * HOUR,
  }));
  const { claimedAt } = wedding(player, actId);
  const { Nick, MarryPartnerName } = attrs(player);
  return claimedAt ? [{ Nick, MateNick: MarryPartnerName, Timestamp: claimedAt }, ...others] : others;
}

/** The title for the newly wed, and what a turntable holds. */
export default feature({
  answers: {
    C2SGetActLiangYuanState(player, { Aid }) {
      const Tag = isRunning(player, Aid) ? TAG.done : TAG.closed;
      player.send(ProtoId.S2CGetActLiangYuanState_ID, { Tag, Aid, State: weddingState(player, Aid) });
    },
    C2SGetActLiangYuanLog(player, { Aid }) {
      player.send(ProtoId.S2CGetActLiangYuanLog_ID, { Aid, Items: weddingLog(player, Aid) });
    },
    C2SActLiangYuanReceive(player, { Aid }) {
      const isDue = isRunning(player, Aid) && weddingState(player, Aid) === 1;
      if (isDue) {
        wedding(player, Aid).claimedAt = secondsOf(player);
        grant(player, `${WEDDING_TITLE}:1`);
      }
      player.send(ProtoId.S2CActLiangYuanReceive_ID, { Tag: isDue ? TAG.done : TAG.failed, Aid });
    },
    C2SGetActTurntabInfo(player, { ActId }) {
      const Slots = tables.Cfg_ActTurntabItem.filter((slot) => slot.ActId === ActId);
      const Cost = tables.Cfg_ActTurntab[ActId]?.UnitPriceOfTurntable;
      player.send(ProtoId.S2CGetActTurntabInfo_ID, { Tag: Cost ? TAG.done : TAG.closed, ActId, Cost, Slots });
    },
    // The turntables here keep their prizes: no slot is ever used up.
    C2SGetActTurntabData(player, { ActId }) {
      const slots = tables.Cfg_ActTurntabItem.filter((slot) => slot.ActId === ActId);
      player.send(ProtoId.S2CGetActTurntabData_ID, {
        ...{ Tag: slots.length ? TAG.done : TAG.closed, ActId },
        PlayerTurntabItem: slots.map(({ SortId }) => ({ SortId })),
      });
    },
  },
});
