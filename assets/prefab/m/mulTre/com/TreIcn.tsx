/*
 * Draws a treasure's background, picture, type mark and upright name. The name plate hangs from a
 * point near the top left corner, with the mark offset by half its size, so enlarging makes it
 * grow right and down and never past that corner: at 1.35 the 40 by 140 mark becomes 54 by 189.
 */
import { Text, view } from '#kit';
import { TreIcn } from '#s/m/mulTre/v/TreIcn';

/** An icon that is shown small needs its name plate `enlarged`. */
export const treasureIcon = (enlarged = 1) =>
  view(TreIcn, (self) => (
    <node name="TreIcn" size={[200, 264]}>
      <sprite name="bg" ref={self.bg} size={[200, 264]} />
      <sprite name="icn" ref={self.icn} size={[186, 250]} />
      <node x={-90} y={122} scale={enlarged}>
        <sprite name="typSp" ref={self.typSp} size={[40, 140]} x={20} y={-70} />
        <Text
          name="namLbl"
          ref={self.namLbl}
          role="title"
          fontSize={27}
          lineHeight={29}
          size={[36, 124]}
          x={20}
          y={-70}
        />
      </node>
    </node>
  ));

/**
 * The icon at plain size, as used by the full cells of the treasure list.
 */
export default treasureIcon();
