import type { NodeProps, Settings } from '#engine/markup';
import { art, Badge, place, Text, tappable, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OpHItem as OpHItemView } from '#s/m/newAct/opnHpy/v/OpHItem';

export function OpHItem({ ref, ...props }: NodeProps & { ref?: Settings<OpHItemView>['ref'] }) {
  const item = view(
    OpHItemView,
    (self) => (
      <node name="OpHItem" size={[76, 110]}>
        <ItemRow node={self.prize} side={70} y={18} />
        <sprite name="got" node={self.got} src={art('check-mark')} y={18} active={false} />
        {tappable(
          <sprite name="claim" node={self.claimArea} src={art('cell-chosen')} size={[76, 76]} y={18} active={false}>
            <Badge x={32} y={32} />
          </sprite>,
          { onTap: self.claim },
        )}
        <sprite name="marker" node={self.marker} src={art('star-on')} size={[24, 24]} y={-30} />
        <Text ref={self.points} role="number" fontSize={18} y={-48} />
      </node>
    ),
    { ref },
  );
  return place(item, props);
}

export default <OpHItem />;
