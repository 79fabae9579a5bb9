import { attrTypeOf } from '#s/com/attr/attrKinds';
import { feature, type Player, type Share, sumOf } from '#sandbox/services';

type Reporter = (player: Player, key: string[]) => { Key: string[]; share: Share }[];

const reporters = new Map<string, Reporter>();

/** Answers the reports whose first key is `name`. Call it at the top of a module. */
export function reportAttrs(name: string, reporter: Reporter): void {
  reporters.set(name, reporter);
}

export default feature({
  answers: {
    C2SAttrInfo(player, { Key }, respond) {
      const ServerAttrs = (reporters.get(Key[0])?.(player, Key) ?? []).map((entry) => {
        const { FightValue: FV, ...amounts } = sumOf(entry.share);
        const Attrs = Object.entries(amounts).map(([key, v = 0]) => ({ k: attrTypeOf(key), v: Math.floor(v) }));
        return { Key: entry.Key, FV, Attrs };
      });
      respond({ Key, ServerAttrs, FV: ServerAttrs.reduce((sum, { FV }) => sum + FV, 0) });
    },
  },
});
