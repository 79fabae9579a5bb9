import { DialogPage, Text, VirtualList, view } from '#kit';
import { OwnLine } from '#prefab/m/arena/parts';
import { TCMRT } from '#s/m/arena/topCpt/v/TCMRT';
import row from './com/TCMRIt';

export default view(TCMRT, (self) => (
  <DialogPage name="TCMRT" size={[650, 866]} gap={8}>
    <VirtualList ref={self.list} render={self.onRenderList} item={row} size={[590, 690]} gap={4} />
    <OwnLine place={self.own}>
      <Text text="夺冠次数：" align="right" x={200} />
      <Text ref={self.times} role="number" align="left" x={202} />
    </OwnLine>
  </DialogPage>
));
