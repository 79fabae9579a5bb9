import { attrTypeOf } from '#s/com/attr/attrKinds';
import { feature, type Player, type Share, sumOf } from '#sandbox/services';

export type Reporter = (player: Player, key: string[]) => { Key: string[]; share: Share }[];

export default feature({
  answers: {
    C2SAttrInfo(player, { Key }, respond) {
      const ServerAttrs = (player.world.rules('attrReports')[Key[0]]?.(player, Key) ?? []).map((entry) => {
        const { FightValue: FV, ...amounts } = sumOf(entry.share);
        const Attrs = Object.entries(amounts).map(([key, v = 0]) => ({ k: attrTypeOf(key), v: Math.floor(v) }));
        return { Key: entry.Key, FV, Attrs };
      });
      respond({ Key, ServerAttrs, FV: ServerAttrs.reduce((sum, { FV }) => sum + FV, 0) });
    },
  },
});
