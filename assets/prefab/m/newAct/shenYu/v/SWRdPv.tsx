import { Card, DialogPage, VirtualList, view } from '#kit';
import { SWRdPv } from '#s/m/newAct/shenYu/v/position/SWRdPv';
import item from '../com/SWRPIt';

export default view(SWRdPv, (self) => (
  <DialogPage name="SWRdPv" size={[650, 701]}>
    <VirtualList
      ref={self.list}
      render={self.onRenderList}
      item={item}
      size={[596, 610]}
      inset={6}
      ground={<Card deep />}
    />
  </DialogPage>
));
