/*
 * Puts a dispatch tick, checked at first, into the shared task card's action column.
 */
import { Check, view } from '#kit';
import { OfRwIt } from '#s/m/sect/offRwd/v/OfRwIt';
import { TaskCard } from '../parts';

export default view(OfRwIt, (self) => (
  <TaskCard self={self} name="OfOKIt">
    <Check name="tick" text="派遣" checked ref={self.tick} onChange={self.onTick} />
  </TaskCard>
));
