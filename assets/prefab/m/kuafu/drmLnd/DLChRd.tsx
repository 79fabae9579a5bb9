/*
 * Dialog with one virtual list of task rows. List and row take their width from the same constant,
 * so they stay aligned when it changes.
 */
import { DialogPage, VirtualList, view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { DLChRd } from '#s/m/kuaFu/drmLnd/v/DLChRd';

export default view(DLChRd, (self) => (
  <DialogPage name="DLChRd" size={[650, 773]}>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={<TaskRow width={DIALOG_ROW_WIDTH} />}
      size={[DIALOG_ROW_WIDTH, 690]}
    />
  </DialogPage>
));
