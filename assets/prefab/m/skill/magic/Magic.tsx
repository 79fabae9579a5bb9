import { BigPage, Gap, Picture, VirtualList, view } from '#kit';
import { Magic } from '#s/m/skill/v/pages/Magic';
import { TAB_ROOM } from '../parts';
import row from './com/MgItm';

export default view(Magic, (self) => (
  <BigPage name="Magic" grows="list" gap={10}>
    <Gap size={TAB_ROOM} />
    <Picture src="i/m/skill/magic/top" height={176} />
    <VirtualList ref={self.scroll} render={self.onReaderList} item={row} size={[652, 752]} />
  </BigPage>
));
