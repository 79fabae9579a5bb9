import { DialogPage, VirtualList, view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { BJScore } from '#s/m/newAct/bjys/v/BJScore';

export default view(BJScore, (self) => (
  <DialogPage name="BJScore" size={[650, 792]}>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={<TaskRow width={DIALOG_ROW_WIDTH} />}
      size={[DIALOG_ROW_WIDTH, 704]}
      gap={8}
    />
  </DialogPage>
));
