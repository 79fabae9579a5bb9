/*
 * Lays out a dialog with a single virtual list, whose rows the BosLst component fills through
 * setItD.
 */
import { DialogPage, VirtualList, view } from '#kit';
import { BosLst } from '#s/m/boss/v/stamina/BosLst';
import row from './com/BosLIt';

export default view(BosLst, (self) => (
  <DialogPage name="BosLst" size={[650, 612]}>
    <VirtualList ref={self.list} render={self.setItD} item={row} size={[590, 530]} gap={5} />
  </DialogPage>
));
