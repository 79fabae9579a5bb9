import { DIALOG_ROW_WIDTH, TaskRow } from './ActTaskItem';

export default <TaskRow width={DIALOG_ROW_WIDTH} />;
