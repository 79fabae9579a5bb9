import { DialogPage, VirtualList, view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { SYTrQm } from '#s/m/newAct/shenYu/activity/v/pass/SYTrQm';

export default view(SYTrQm, (self) => (
  <DialogPage name="SYTrQm" size={[650, 590]}>
    <VirtualList
      ref={self.list}
      render={self.renderTask}
      item={<TaskRow width={DIALOG_ROW_WIDTH} />}
      size={[DIALOG_ROW_WIDTH, 500]}
    />
  </DialogPage>
));
