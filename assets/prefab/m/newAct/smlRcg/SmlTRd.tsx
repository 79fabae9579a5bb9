import { DialogPage, VirtualList, view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { SmlTRd } from '#s/m/newAct/smlRcg/v/SmlTRd';

export default view(SmlTRd, (self) => (
  <DialogPage name="SmlTRd" size={[650, 792]}>
    <VirtualList
      ref={self.ListV}
      render={self.renderRow}
      item={<TaskRow width={DIALOG_ROW_WIDTH} />}
      size={[DIALOG_ROW_WIDTH, 704]}
      gap={8}
    />
  </DialogPage>
));
