import { art, Row, view } from '#kit';
import { Level } from '#prefab/m/arena/parts';
import { KStar } from '#s/m/match/king/v/KStar';

export default view(KStar, (self) => (
  <node name="WZStar" size={[200, 190]} scale={0.85}>
    <Level ref={self.level} y={16} />
    {[3, 4, 5].map((count, at) => (
      <Row node={self.groups[at]} gap={2} y={-94} active={false}>
        {Array.from({ length: count }, () => (
          <sprite src={art('star-on')} size={[36, 36]} />
        ))}
      </Row>
    ))}
  </node>
));
