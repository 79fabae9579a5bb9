import type { NodeProps, Settings } from '#engine/markup';
import { BIG, place, VirtualList, view } from '#kit';
import { TaskRow } from '#prefab/com/widget/ActTaskItem';
import { ReachList } from '#s/m/newAct/gftAct/v/reach/ReachList';

/** In a tall page: `grows="rewards/list"`. */
export function ReachRewards({
  ref,
  height,
  ...props
}: NodeProps & Pick<Settings<ReachList>, 'ref'> & { height: number }) {
  const size = [BIG.width, height] as const;
  const list = view(
    ReachList,
    (self) => (
      <node name="rewards" size={size}>
        <VirtualList
          ref={self.list}
          render={self.renderRow}
          item={<TaskRow />}
          stretch={0.35}
          size={size}
          pin="parent"
        />
      </node>
    ),
    { ref },
  );
  return place(list, props);
}
