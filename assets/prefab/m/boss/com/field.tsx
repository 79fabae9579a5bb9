/** The side panels of a scene with several bosses. They are drawn smaller, so that two leave the role in sight. */
import type { NodeProps, Settings } from '#engine/markup';
import { place, use } from '#kit';
import hurtRank from '#prefab/com/scence/SHurtRank';
import rankList from '#prefab/com/scence/SRankList';
import { Edge } from '#prefab/m/main/parts';
import { SHurtRank } from '#s/m/com/v/SHurtRank';
import { SRankList } from '#s/m/com/v/SRankList';

type ListRef = Settings<SRankList>['ref'];

const SCALE = 0.9;

/** The row of medallions above the controls. */
export const MEDALS_Y = -312;

const sideList = (ref: ListRef, props: NodeProps) =>
  place(rankList, { scale: SCALE, ...props, with: [use(SRankList, { ref })] });

export function BossesAndDamage({ list, damage }: { list: ListRef; damage: Settings<SHurtRank>['ref'] }) {
  return (
    <Edge side="topLeft">
      {sideList(list, { name: 'bossList', x: -243, y: 2 })}
      {place(hurtRank, { x: -219, y: -192, scale: SCALE, with: [use(SHurtRank, { ref: damage })] })}
    </Edge>
  );
}

/** It keeps to its edge by itself. */
export const RightList = ({ ref, ...props }: NodeProps & { ref: ListRef }) => sideList(ref, { x: 243, y: 2, ...props });
