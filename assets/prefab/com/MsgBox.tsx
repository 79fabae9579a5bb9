/*
 * Lays out a message box with a main text, a smaller note and a tick for not being asked again.
 * The tick and its words are separate nodes that both start inactive, so both need activating to
 * be seen. Tapping the words calls `flipChoice`.
 */
import { Check, Column, dialogArea, Plate, Rich, Text, tappable, view } from '#kit';
import { MsgBox } from '#m/ui/MsgBox';

const SIZE = [650, 410] as const;
const area = dialogArea(SIZE, true);
/**
 * Turns a height measured from the middle into one measured from the foot: an `area.bottom` of
 * -100 would give 205 - 100 + 2 = 107. That is 2 above the lower edge of the ground.
 */
const TICK_ABOVE_FOOT = SIZE[1] / 2 + area.bottom + 2;

// The box grows with a long text, so everything hangs on its edges.
export default view(MsgBox, (self) => (
  <node size={SIZE} pin="parent">
    <node name="ground" node={self.ground} pin={{ left: 30, right: 30, top: 48, bottom: SIZE[1] / 2 + area.bottom }}>
      <Plate solid name="plate" pin={{ left: 8, right: 8, top: 4, bottom: 4 }} active={false} />
    </node>
    <Column name="texts" node={self.texts} width={area.width} gap={12} padding={[0, 12]}>
      <Rich name="label" ref={self.label} fontSize={25} lineHeight={36} width={area.width - 48} />
      <Rich name="txtPS" ref={self.txtPS} role="caption" fontSize={20} width={area.width - 48} />
    </Column>
    <Check name="choose" ref={self.choose} x={-76} pin={{ bottom: TICK_ABOVE_FOOT }} active={false} />
    {tappable(
      <Text
        name="togLabel"
        text="不再提示"
        align="left"
        size={[220, 48]}
        x={-48}
        pin={{ bottom: TICK_ABOVE_FOOT }}
        active={false}
      />,
      { onTap: self.flipChoice },
    )}
  </node>
));
