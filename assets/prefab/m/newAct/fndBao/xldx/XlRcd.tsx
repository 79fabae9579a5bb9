import { DialogPage, Rich, Strip, Text, VirtualList, view } from '#kit';
import { XlRcd } from '#s/m/newAct/fndBao/xldx/v/XlRcd';

const line = (
  <Strip name="line" size={[580, 52]}>
    <Rich name="text" align="left" x={-270} />
  </Strip>
);

export default view(XlRcd, (self) => (
  <DialogPage name="XlRcd" size={[650, 900]}>
    <VirtualList ref={self.Scv} render={self.renderLine} item={line} size={[590, 790]} gap={6} />
    <Text name="none" node={self.noDataTip} role="caption" text="暂无事件记录" active={false} />
  </DialogPage>
));
