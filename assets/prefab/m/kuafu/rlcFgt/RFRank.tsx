import { DialogPage, Picture, Strip, Text, VirtualList, view } from '#kit';
import { RFRank } from '#s/m/kuaFu/rlcFgt/v/RFRank';
import row from './com/RFRkIt';

export default view(RFRank, (self) => (
  <DialogPage name="RFRank" size={[650, 900]} gap={10}>
    <Picture src="i/m/kuafu/rlcFgt/area3" size={[586, 266]} />
    <Strip size={[586, 40]}>
      <Text text="排名" x={-226} />
      <Text text="仙宗" x={-20} />
      <Text text="积分" x={200} />
    </Strip>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[590, 486]} />
  </DialogPage>
));
