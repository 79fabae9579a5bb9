import { DialogPage, VirtualList, view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { ActJFJL } from '#s/m/newAct/com/v/ActJFJL';

export default view(ActJFJL, (self) => (
  <DialogPage name="ActJFJL" size={[650, 792]}>
    <VirtualList
      ref={self.sv}
      render={self.renderRow}
      item={<TaskRow width={DIALOG_ROW_WIDTH} />}
      size={[DIALOG_ROW_WIDTH, 704]}
      gap={8}
    />
  </DialogPage>
));
