import type { NodeProps, Settings } from '#engine/markup';
import { art, Card, Column, place, Tabs, Text, use, VirtualList, view } from '#kit';
import UnitHead from '#prefab/com/BatUnitHead';
import { UNIT_KINDS } from '#s/com/batUnits';
import { BatUnitHead } from '#s/com/pet/v/BatUnitHead';
import { UnitPicker } from '#s/com/v/UnitPicker';
import { XLUnit } from '#s/com/v/XLUnit';

const cell = view(XLUnit, (self) => (
  <Card name="XLUnit" size={[136, 168]}>
    {place(UnitHead, { y: 26, with: [use(BatUnitHead, { ref: self.head })] })}
    <Text ref={self.fvLab} role="number" fontSize={18} size={[122, 24]} y={-62} />
    <sprite name="chosen" node={self.checkSp} src={art('cell-chosen')} size={[132, 164]} />
    <sprite name="lock" node={self.lockSp} src={art('lock')} y={26} />
  </Card>
));

/** 590 wide. */
export function PartnerPicker({ ref, height = 600, ...props }: NodeProps & Pick<Settings<UnitPicker>, 'ref'>) {
  const picker = view(UnitPicker, (self) => (
    <Column name="picker" size={[590, height]}>
      <Tabs texts={UNIT_KINDS.map(({ name }) => name)} refs={self.tabs} onChange={self.onTab} />
      <VirtualList
        ref={self.list}
        render={self.render}
        item={cell}
        lanes={4}
        gap={6}
        inset={8}
        size={[590, height - 60]}
        ground={<Card deep />}
      >
        <Text node={self.empty} role="heading" text="暂无可上阵的伙伴" active={false} />
      </VirtualList>
    </Column>
  ));
  return place(place(picker, { with: [use(UnitPicker, { ref })] }), props);
}
