import { BIG, Card, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Clock } from '#prefab/com/clock';
import { XlAdIt } from '#s/m/newAct/fndBao/xldx/v/XlAdIt';

const LEFT = 170 - BIG.width / 2;

export default view(XlAdIt, (self) => (
  <Card name="XlAdIt" size={[BIG.width, 196]}>
    <sprite ref={self.picture} size={[120, 120]} x={LEFT - 84} />
    <Text ref={self.eventName} role="heading" align="left" x={LEFT} y={70} />
    <Text ref={self.story} fontSize={19} align="left" width={462} x={LEFT} y={24} />
    <ItemRow node={self.rewards} side={76} anchor={[0, 0.5]} x={LEFT} y={-46} />
    <Clock ref={self.clock} role="number" format="H:i:s" suffix="后归来" x={216} y={-46} />
    <Text name="ready" node={self.ready} role="heading" text="可领取" x={216} y={-46} active={false} />
  </Card>
));
