import { view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { ScrRwd } from '#s/com/v/ScrRwd';

export default view(ScrRwd, (self) => <TaskRow ref={self.row} width={DIALOG_ROW_WIDTH} />);
