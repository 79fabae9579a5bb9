import { prefab } from '#engine/markup';
import { Column, Heading, Scroll, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { HRdPre } from '#s/m/boss/v/com/HRdPre';

/** It hugs its sections, for which the opener sizes the frame. */
export default view(
  HRdPre,
  (self) => (
    <node name="HRdPre">
      <Column gap={18} y={-10}>
        {[0, 1, 2].map((index) => (
          <Column node={self.sections[index]} gap={8}>
            <Heading line={190} label={{ ref: self.lbl_tlt[index] }} />
            <Scroll horizontal centred size={[590, 90]} padding={0}>
              <ItemRow node={self.boxes[index]} height={90} />
            </Scroll>
          </Column>
        ))}
        <Text name="tipBox" node={self.tipBox} role="caption" text="奖励以实际获得为准" />
        <Text name="lbl_btm" ref={self.lbl_btm} role="caption" width={580} />
      </Column>
    </node>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
