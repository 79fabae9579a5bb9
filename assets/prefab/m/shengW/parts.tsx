import type { NodeProps, Settings } from '#engine/markup';
import { art, Plate, place, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SWSlot } from '#s/m/newAct/shengW/v/SWSlot';

export function RelicSlot({ ref, ...props }: NodeProps & Pick<Settings<SWSlot>, 'ref'>) {
  const slot = view(
    SWSlot,
    (self) =>
      tappable(
        <node name="slot" size={[104, 104]}>
          <ItemCell ref={self.cell} side={98} />
          <sprite name="iEmpty" ref={self.iEmpty} size={[66, 66]} opacity={150} />
          <sprite name="nAdd" node={self.nAdd} active={false} src={art('round-plus')} size={[40, 40]} x={30} y={-28} />
          <Plate solid name="nLevel" node={self.nLevel} active={false} size={[46, 26]} x={-26} y={38}>
            <Text ref={self.tLevel} role="count" fontSize={18} />
          </Plate>
          <Text name="tStrength" ref={self.tStrength} role="count" fontSize={21} align="right" x={46} y={-36} />
          <sprite name="nCap" node={self.nCap} active={false} src={art('tag')} size={[60, 26]} y={8}>
            <Text role="count" fontSize={18} text="上限" />
          </sprite>
          <Plate solid size={[100, 30]} y={-68}>
            <Text name="tName" ref={self.tName} role="light" fontSize={20} />
          </Plate>
          <node name="nEffect" node={self.nEffect} />
        </node>,
        { onTap: self.onTap },
      ),
    { ref },
  );
  return place(slot, props);
}
