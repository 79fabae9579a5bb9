import { art, Bar, COLOR, Plate, Text, tappable, view } from '#kit';
import { DrgVnI } from '#s/m/newAct/shenYu/vein/v/DrgVnI';

const STEPS = [
  [104, -92],
  [58, -126],
  [8, -150],
  [-44, -170],
  [-92, -196],
] as const;

export default view(DrgVnI, (self) => (
  <node name="DrgVnI" size={[620, 280]}>
    <node name="steps" node={self.steps}>
      {STEPS.map(([x, y]) => (
        <sprite src={art('glow')} size={[44, 30]} color={COLOR.gold} x={x} y={y} />
      ))}
    </node>
    {tappable(
      <node name="place" node={self.place} size={[280, 260]}>
        <sprite name="stand" src={art('pedestal')} y={-66} scale={0.62} />
        <node name="NodeAni" node={self.NodeAni} y={-56} scale={0.86} />
        <Plate solid name="plate" size={[230, 58]} y={-106}>
          <Text ref={self.title} role="count" fontSize={21} color={COLOR.gold} size={[214, 28]} y={12} />
          <Text ref={self.about} role="count" fontSize={17} size={[214, 24]} y={-13} />
        </Plate>
        <Bar ref={self.health} tone="red" size={[190, 20]} label={{ ref: self.healthText, fontSize: 16 }} y={-66} />
        <sprite name="killed" node={self.killed} src={art('seal-passed')} />
      </node>,
      { onTap: self.onTap },
    )}
  </node>
));
