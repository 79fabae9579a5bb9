import { Column, view } from '#kit';
import { EntryRow } from '#s/m/main/EntryRow';
import { COLUMN, Medallion, STAGE_Y } from './parts';

export default view(
  EntryRow,
  (self) => (
    <node name="UIR3">
      <Column
        name="content"
        node={self.content}
        anchor={[0.5, 0]}
        width={88}
        gap={COLUMN.pitch - 92}
        x={COLUMN.x}
        y={STAGE_Y - 62 + 2 * COLUMN.pitch}
        layout={{ verticalDirection: 'bottomToTop' }}
      />
      <Medallion name="template" node={self.template} active={false} />
    </node>
  ),
  { list: 'sideEntries' },
);
