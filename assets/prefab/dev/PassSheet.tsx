/*
 * Shows the pass bar and a horizontal list of levels, both bound by handing them the whole `self`.
 */
import { PassSheet, PassSheetLevel } from '#dev/PassSheet';
import { Column, Paper, view } from '#kit';
import { LevelRow, PassBar, PassLevels } from '#prefab/com/pass';

/**
 * A view with its own script, used as the list's item.
 */
const level = view(PassSheetLevel, (self) => <LevelRow self={self} name="level" horizontal />);

export default view(PassSheet, (self) => (
  <Paper name="PassSheet" size={[700, 640]}>
    <Column>
      <PassBar self={self} />
      <PassLevels self={self} item={level} height={490} horizontal />
    </Column>
  </Paper>
));
