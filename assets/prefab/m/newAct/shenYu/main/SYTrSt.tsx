import { Card, DialogPage, VirtualList, view } from '#kit';
import levelRow from '#prefab/m/newAct/shenYu/com/SYTrIt';
import { SYTrSt } from '#s/m/newAct/shenYu/activity/v/pass/SYTrSt';

export default view(SYTrSt, (self) => (
  <DialogPage name="SYTrSt" size={[700, 640]}>
    <VirtualList
      ref={self.list}
      render={self.renderLevel}
      item={levelRow}
      size={[652, 520]}
      inset={8}
      ground={<Card deep />}
    />
  </DialogPage>
));
