import { Grid, view } from '#kit';
import { EntryRow } from '#s/m/main/EntryRow';
import { Medallion } from './parts';

export default view(
  EntryRow,
  (self) => (
    <node name="UIAct">
      <Grid name="content" node={self.content} anchor={[0, 1]} width={400} gap={12} x={-256} y={500} />
      <Medallion name="template" node={self.template} active={false} />
    </node>
  ),
  { list: 'activityEntries' },
);
