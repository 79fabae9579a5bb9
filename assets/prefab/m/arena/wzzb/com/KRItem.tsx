import { Card, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { Level, PlaceMark } from '#prefab/m/arena/parts';
import { KRItem } from '#s/m/match/king/v/KRItem';

export default view(KRItem, (self) => (
  <Card name="KRItem" size={[590, 116]}>
    <PlaceMark medal={self.medal} text={self.rank} x={-248} />
    {tappable(<Head ref={self.head} side={77} x={-168} />, { onTap: self.openPlayer })}
    <Text ref={self.nick} role="name" align="left" size={[270, 32]} x={-116} y={20} />
    <Text ref={self.power} fontSize={20} align="left" x={-116} y={-20} />
    <Text ref={self.wins} fontSize={20} align="right" x={166} y={-20} />
    {tappable(
      <node name="prize" size={[100, 104]} x={232}>
        <Level ref={self.level} scale={0.58} />
      </node>,
      { onTap: self.openPrize },
    )}
  </Card>
));
