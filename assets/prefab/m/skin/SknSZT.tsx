import { view } from '#kit';
import { SknSZT, SUIT_GROUPS } from '#s/m/skin/v/SknSZT';
import { Suits } from './suits';

export default view(SknSZT, (self) => (
  <Suits
    self={self}
    name="SknSZT"
    src="i/m/skin/suits"
    bonuses={[2, 3, 4]}
    tabs={SUIT_GROUPS.map(({ name }) => name)}
  />
));
