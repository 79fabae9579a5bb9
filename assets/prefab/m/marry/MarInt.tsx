/*
 * Shows one virtual list in a dialog, with Reward as the row and self.render as its callback.
 */
import { DialogPage, VirtualList, view } from '#kit';
import Reward from '#prefab/m/xinFCB/com/CBRSIt';
import { MarInt } from '#s/m/marry/v/home/MarInt';

export default view(MarInt, (self) => (
  <DialogPage name="MarInt" size={[636, 745]}>
    <VirtualList ref={self.list} render={self.render} item={Reward} size={[590, 660]} />
  </DialogPage>
));
