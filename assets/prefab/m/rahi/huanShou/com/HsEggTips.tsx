/*
 * Shows the breeding stars in a tip as one table, filled through `self.nLines`.
 */
import { view } from '#kit';
import { HsEggTips } from '#s/m/rahi/huanshou/v/com/HsEggTips';
import { Table, Tip } from '../../parts';

export default view(HsEggTips, (self) => (
  <Tip self={self} name="HsEggTips" size={[640, 620]} title="繁殖星级">
    <Table node={self.nLines} cell={[116, 68]} />
  </Tip>
));
