import { BigPage, Gap, Picture, Plate, Text, VirtualList, view } from '#kit';
import { Magic } from '#s/m/skill/v/pages/Magic';
import { TAB_ROOM } from '../parts';
import row from './com/MgItm';

export default view(Magic, (self) => (
  <BigPage name="Magic" grows="list" gap={10}>
    <Gap size={TAB_ROOM} />
    <Picture src="i/m/skill/magic/top" height={176}>
      <Plate size={[190, 38]} x={-110} y={-56}>
        <Text name="tally" ref={self.tally} role="light" />
      </Plate>
    </Picture>
    <VirtualList ref={self.scroll} render={self.onReaderList} item={row} size={[652, 752]} />
  </BigPage>
));
