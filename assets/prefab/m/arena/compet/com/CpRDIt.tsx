import { Text, view } from '#kit';
import { PlaceMark } from '#prefab/m/arena/parts';
import { RkItem } from '#s/m/match/jjc/v/RkItem';

export default view(RkItem, (self) => (
  <node name="RkItem" size={[590, 60]}>
    <sprite ref={self.ground} size={[590, 58]} />
    <PlaceMark medal={self.medal} text={self.rank} x={-220} />
    <Text ref={self.nick} size={[250, 32]} />
    <Text ref={self.power} role="number" x={210} />
  </node>
));
