/*
 * One slot of the skill ring. The level plate and red badge start inactive, so an unfilled slot
 * shows neither. It is made tappable here without a handler of its own.
 */
import { art, Badge, Plate, Text, tappable, view } from '#kit';
import { TugItm } from '#s/m/sect/xians/v/TugItm';

export default view(TugItm, (self) =>
  tappable(
    <sprite name="TugItm" src={art('cell-3')} size={[88, 88]}>
      <sprite name="icon" ref={self.icon} size={[74, 74]} />
      <Plate solid node={self.levelBox} size={[36, 28]} x={28} y={-30} active={false}>
        <Text ref={self.level} role="count" fontSize={18} />
      </Plate>
      <Text ref={self.title} role="light" y={-60} />
      <Badge node={self.red} x={38} y={38} active={false} />
    </sprite>,
  ),
);
