import { art, Plate, Text, view } from '#kit';
import { ItmPvI } from '#s/com/item/v/ItmPvI';

const SIDE = 108;
const Y = 14;

export default view(ItmPvI, (self) => (
  <node name="ItmPvI" size={[150, 152]}>
    <sprite name="ground" ref={self.spBg} src={art('cell-0')} size={[SIDE, SIDE]} y={Y} />
    <sprite name="icon" ref={self.spIcon} size={[88, 88]} y={Y} />
    <node name="border" node={self.ndBorder} scale={SIDE / 92} y={Y} />
    <Plate name="unowned" node={self.ndDesc} size={[88, 28]} y={-22}>
      <Text role="light" fontSize={18} text="未激活" />
    </Plate>
    <sprite name="select" node={self.ndSelect} src={art('cell-chosen')} size={[SIDE, SIDE]} y={Y} active={false} />
    <sprite name="quality" ref={self.spQuality} scale={0.8} x={34} y={58} />
    <Text name="name" ref={self.lblName} role="name" fontSize={21} size={[148, 28]} y={-58} />
  </node>
));
