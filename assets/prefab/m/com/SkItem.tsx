import { art, COLOR, Text, view } from '#kit';
import { CELL_SIDE } from '#s/com/item/BgItem';
import { SkItem } from '#s/com/v/SkItem';

export default view(SkItem, (self) => (
  <node name="SkItem" size={[CELL_SIDE, CELL_SIDE]}>
    <sprite name="frame" ref={self.frame} src={art('cell-0')} size={[CELL_SIDE, CELL_SIDE]} />
    <sprite name="icon" ref={self.icon} size={[76, 76]} />
    <node name="shimmer" node={self.shimmer} />
    <Text name="level" ref={self.level} role="count" fontSize={21} align="right" x={42} y={-31} />
    <sprite name="lock" node={self.lock} src={art('lock')} active={false} />
    <Text
      name="transformed"
      node={self.transformed}
      role="count"
      fontSize={21}
      color={COLOR.gold}
      text="幻"
      x={-30}
      y={30}
      active={false}
    />
    <Text name="name" ref={self.skillName} role="name" fontSize={20} y={-62} />
  </node>
));
