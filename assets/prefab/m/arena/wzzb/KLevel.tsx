import { DialogPage, VirtualList, view } from '#kit';
import { KLevel } from '#s/m/match/king/v/KLevel';
import row from './com/LvItem';

export default view(KLevel, (self) => (
  <DialogPage name="KLevel" size={[650, 866]} grows="list" gap={8}>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[590, 736]} gap={4} />
  </DialogPage>
));
