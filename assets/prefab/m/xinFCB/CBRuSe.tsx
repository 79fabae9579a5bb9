import { DialogPage, VirtualList, view } from '#kit';
import { CBRuSe } from '#s/m/xinFCB/v/wheel/CBRuSe';
import line from './com/CBRSIt';

export default view(CBRuSe, (self) => (
  <DialogPage name="CBRuSe" size={[650, 880]}>
    <VirtualList ref={self.list} render={self.renderLine} item={line} size={[590, 792]} />
  </DialogPage>
));
