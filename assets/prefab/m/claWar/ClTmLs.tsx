import { DialogPage, Text, VirtualList, view } from '#kit';
import { ClTmLs } from '#s/m/claWar/v/ClTmLs';
import Row from './com/ClTLIt';

export default view(ClTmLs, (self) => (
  <DialogPage name="ClTmLs" size={[650, 860]}>
    <VirtualList ref={self.list} render={self.renderRow} item={Row} size={[590, 776]}>
      <Text node={self.noDataTip} role="heading" text="暂无战队" active={false} />
    </VirtualList>
  </DialogPage>
));
