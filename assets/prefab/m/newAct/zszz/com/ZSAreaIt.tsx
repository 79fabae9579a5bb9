/*
 * Wraps a drop-down in a node of equal size, raised by zIndex 5.
 */
import { DropDown, view } from '#kit';
import { ZSAreaIt } from '#s/m/newAct/zszz/v/ZSAreaIt';

export default view(ZSAreaIt, (self) => (
  <node name="ZSAreaIt" size={[200, 52]} zIndex={5}>
    <DropDown ref={self.ComboBox} size={[200, 52]} />
  </node>
));
