import { art, Card, COLOR, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { RkGItm } from '#s/m/match/jjc/v/RkGItm';

export default view(RkGItm, (self) => (
  <Card name="RkGItm" size={[590, 104]}>
    <sprite node={self.mine} src={art('white')} color={COLOR.gold} opacity={110} size={[576, 90]} />
    <Text ref={self.range} role="heading" fontFamily="serif" fontSize={25} size={[180, 36]} x={-192} />
    <ItemRow node={self.items} anchor={[0, 0.5]} x={-86} />
  </Card>
));
