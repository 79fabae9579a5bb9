import { DialogPage, VirtualList, view } from '#kit';
import { ExmCPs } from '#s/m/boss/exmChl/v/ExmCPs';
import row from './com/ECPRIt';

export default view(ExmCPs, (self) => (
  <DialogPage name="ExmCPs" size={[650, 753]}>
    <VirtualList ref={self.list} render={self.renderLayer} item={row} size={[590, 670]} />
  </DialogPage>
));
