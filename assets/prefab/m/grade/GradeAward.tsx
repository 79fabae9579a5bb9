/*
 * Lists the grade awards as task rows filled by renderAward; row and list take the same width, so
 * their edges meet.
 */
import { DialogPage, VirtualList, view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { GradeAward } from '#s/m/grade/v/award/GradeAward';

export default view(GradeAward, (self) => (
  <DialogPage name="GradeAward" size={[650, 820]}>
    <VirtualList
      ref={self.list}
      render={self.renderAward}
      item={<TaskRow width={DIALOG_ROW_WIDTH} />}
      size={[DIALOG_ROW_WIDTH, 736]}
    />
  </DialogPage>
));
