import { Card, view } from '#kit';
import { LinkText } from '#prefab/com/widgets';
import { EnyItm } from '#s/m/boss/v/records/EnyItm';
import { When } from './dated';

export default view(EnyItm, (self) => (
  <Card name="EnyItm" size={[586, 112]}>
    <When self={self} x={-218} />
    <LinkText ref={self.content} fontSize={21} width={416} align="left" x={-140} />
  </Card>
));
