/*
 * Shows a beast's aptitudes in a tip as one table, filled through `self.nLines`.
 */
import { view } from '#kit';
import { HsQuatp } from '#s/m/rahi/huanshou/v/com/HsQuatp';
import { Table, Tip } from '../../parts';

export default view(HsQuatp, (self) => (
  <Tip self={self} name="HsQuatp" size={[580, 430]} title="幻兽资质">
    <Table node={self.nLines} cell={[126, 42]} />
  </Tip>
));
