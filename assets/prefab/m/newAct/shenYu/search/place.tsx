import type { Bindings } from '#engine/markup';
import { art, COLOR, StepBtn, Text, tappable, view } from '#kit';
import { PlaceCell } from '#s/m/newAct/shenYu/search/v/PlaceCell';

const face = (self: Bindings<PlaceCell>) => (
  <sprite name="frame" ref={self.frame} src="i/com/b/zbbg_bai" size={[100, 100]} y={34}>
    <sprite name="icon" ref={self.icon} size={[88, 88]} />
    <sprite name="mark" ref={self.mark} x={-36} y={36} scale={0.8} />
    <sprite name="add" node={self.add} src={art('step-plus')} size={[46, 46]} />
  </sprite>
);

function cell(isPlace: boolean) {
  return view(PlaceCell, (self) => (
    <node name="PlaceCell" size={[122, 176]}>
      {isPlace ? tappable(face(self), { onTap: self.pick }) : face(self)}
      <StepBtn kind="minus" node={self.minus} onTap={self.empty} x={44} y={78} scale={0.8} />
      <Text name="name" ref={self.caption} role="name" fontSize={19} size={[113, 26]} y={-30} />
      <Text name="count" ref={self.count} role="number" fontSize={17} color={COLOR.text} size={[120, 24]} y={-54} />
      <Text name="state" ref={self.state} role="caption" fontSize={16} size={[120, 24]} y={-76} />
    </node>
  ));
}

/** A place of a boss's line-up. */
export const placeCell = cell(true);
/** A partner that the boss's line-up asks for. */
export const wishCell = cell(false);
