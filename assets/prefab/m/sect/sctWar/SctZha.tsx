/*
 * Shows a dialog with one scrolling list; the notice for an empty list starts inactive and is left
 * to the component to raise.
 */
import { DialogPage, Text, VirtualList, view } from '#kit';
import { SctZha } from '#s/m/sect/sctWar/v/SctZha';
import row from './com/SctWZI';

export default view(SctZha, (self) => (
  <DialogPage name="SctZha" size={[640, 852]}>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[584, 720]} gap={8}>
      <Text node={self.empty} role="heading" text="各宗宗主虚位以待" active={false} />
    </VirtualList>
  </DialogPage>
));
