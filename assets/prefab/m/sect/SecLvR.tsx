/*
 * A dialog with a heading and a virtual list of level rewards, its rows laid out by SecLRI and
 * filled by `renderRow`.
 */
import { DialogPage, Text, VirtualList, view } from '#kit';
import { SecLvR } from '#s/m/sect/zongm/v/SecLvR';
import Level from './com/SecLRI';

export default view(SecLvR, (self) => (
  <DialogPage name="SecLvR" size={[650, 706]}>
    <Text ref={self.l_type} role="heading" />
    <VirtualList ref={self.Scr_list} render={self.renderRow} item={Level} size={[590, 576]} />
  </DialogPage>
));
