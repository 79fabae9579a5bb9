import { BIG, BigPage, Picture, VirtualList, view } from '#kit';
import { TaskRow } from '#prefab/com/widget/ActTaskItem';
import { SYPnTR } from '#s/m/newAct/shenYu/activity/v/SYPnTR';

export default view(SYPnTR, (self) => (
  <BigPage name="SYPnTR" grows="rows">
    <Picture src="i/m/newAct/shenYu/recharges" height={230} />
    <VirtualList
      name="rows"
      ref={self.list}
      render={self.renderRow}
      item={<TaskRow />}
      stretch={0.35}
      size={[BIG.width, 750]}
    />
  </BigPage>
));
