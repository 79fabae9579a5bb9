import { Card, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { PlaceMark } from '#prefab/m/arena/parts';
import { TCMRIt } from '#s/m/arena/topCpt/v/TCMRIt';

export default view(TCMRIt, (self) => (
  <Card name="TCMRIt" size={[590, 104]}>
    <PlaceMark medal={self.medal} text={self.rank} x={-248} />
    {tappable(<Head ref={self.head} side={77} x={-168} />, { onTap: self.openPlayer })}
    <Text ref={self.nick} role="name" align="left" size={[270, 32]} x={-116} y={18} />
    <Text ref={self.power} fontSize={20} align="left" x={-116} y={-18} />
    <Text role="caption" text="夺冠" x={232} y={18} />
    <Text ref={self.times} role="number" fontSize={26} x={232} y={-14} />
  </Card>
));
