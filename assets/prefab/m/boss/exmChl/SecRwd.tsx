import { DialogPage, VirtualList, view } from '#kit';
import row from '#prefab/com/widget/ActTaskItem4';
import { SecRwd } from '#s/m/boss/exmChl/v/SecRwd';

export default view(SecRwd, (self) => (
  <DialogPage name="SecRwd" size={[650, 874]}>
    <VirtualList ref={self.list} render={self.renderMilestone} item={row} size={[590, 790]} />
  </DialogPage>
));
