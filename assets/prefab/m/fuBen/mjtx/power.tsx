import type { NodeProps } from '#engine/markup';
import { art, Plate, place, RoundBtn, Text, tappable, view } from '#kit';
import { MJTiLi } from '#s/m/fuBen/mjtx/v/MJTiLi';

export function PowerBar(props: NodeProps) {
  const bar = view(MJTiLi, (self) => (
    <Plate name="MJTiLi" solid size={[520, 88]}>
      <sprite src="i/m/fuBen/mjtx/img_dj3" size={[56, 56]} x={-218} />
      <Text role="light" text="神力" align="left" x={-182} y={16} />
      <Text name="power" ref={self.tPower} role="count" fontSize={24} align="left" x={-128} y={16} />
      <Text ref={self.tAddPower} role="light" fontSize={18} align="left" x={-182} y={-20} />
      <RoundBtn name="bAddPower" kind="plus" x={36} y={12} onTap={self.addPower} />
      {tappable(
        <node name="nAuto" size={[170, 60]} x={166}>
          <sprite src={art('check-box')} x={-56} />
          <sprite name="checkmark" node={self.checkmark} src={art('check-mark')} x={-56} />
          <Text role="light" text="自动服丹" align="left" x={-28} />
        </node>,
        { onTap: self.toggleAuto },
      )}
    </Plate>
  ));
  return place(bar, props);
}
