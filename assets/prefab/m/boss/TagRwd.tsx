import { DialogPage, VirtualList, view } from '#kit';
import { TagRwd } from '#s/m/boss/v/world/TagRwd';
import row from './com/TagRIt';

export default view(TagRwd, (self) => (
  <DialogPage name="TagRwd" size={[650, 792]}>
    <VirtualList ref={self.list} render={self.setItD} item={row} size={[590, 700]} gap={8} />
  </DialogPage>
));
