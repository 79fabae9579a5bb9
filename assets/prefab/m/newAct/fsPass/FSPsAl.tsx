import { DialogPage, VirtualList, view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { FSPsAl } from '#s/m/newAct/fsPass/v/FSPsAl';

export default view(FSPsAl, (self) => (
  <DialogPage name="FSPsAl" size={[650, 760]}>
    <VirtualList
      ref={self.list}
      render={self.renderTask}
      item={<TaskRow width={DIALOG_ROW_WIDTH} />}
      size={[DIALOG_ROW_WIDTH, 670]}
    />
  </DialogPage>
));
