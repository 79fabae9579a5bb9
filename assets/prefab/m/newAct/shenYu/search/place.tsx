import type { Settings } from '#engine/markup';
import { art, COLOR, StepBtn, Text, tappable, view } from '#kit';
import { PlaceCell } from '#s/m/newAct/shenYu/search/v/PlaceCell';

/** A partner that is wanted for a boss's line-up, or that stands in it. */
export const placeCell = (ref?: Settings<PlaceCell>['ref']) =>
  view(
    PlaceCell,
    (self) => (
      <node name="PlaceCell" size={[122, 176]}>
        {tappable(
          <sprite name="frame" ref={self.frame} src="i/com/b/zbbg_bai" size={[100, 100]} y={34}>
            <sprite name="icon" ref={self.icon} size={[88, 88]} />
            <sprite name="mark" ref={self.mark} x={-36} y={36} scale={0.8} />
            <sprite name="add" node={self.add} src={art('step-plus')} size={[46, 46]} />
          </sprite>,
          { onTap: self.pick },
        )}
        <StepBtn kind="minus" node={self.minus} onTap={self.empty} x={44} y={78} scale={0.8} />
        <Text name="name" ref={self.caption} role="name" fontSize={19} size={[120, 26]} y={-30} />
        <Text name="count" ref={self.count} role="number" fontSize={17} color={COLOR.text} size={[120, 24]} y={-54} />
        <Text name="state" ref={self.state} role="caption" fontSize={16} size={[120, 24]} y={-76} />
      </node>
    ),
    { ref },
  );
