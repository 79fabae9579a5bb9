/*
 * Sets an equipment slot above a name strip, with a level label in the slot's upper left. The slot
 * is the DeEqIt prefab, and use ties its component to self.slot.
 */
import { place, Strip, Text, use, view } from '#kit';
import { DeBEqI } from '#s/m/grade/v/cells/DeBEqI';
import { DeEqIt } from '#s/m/grade/v/cells/DeEqIt';
import Slot from './DeEqIt';

export default view(DeBEqI, (self) => (
  <node name="DeBEqI" size={[120, 132]}>
    {place(Slot, { y: 18, with: [use(DeEqIt, { ref: self.slot })] })}
    <Text name="hjLv" ref={self.hjLv} role="count" align="left" x={-40} y={50} />
    <Strip name="gabBg" node={self.gabBg} size={[120, 30]} y={-50}>
      <Text name="gadLb" ref={self.gadLb} role="name" fontSize={20} size={[112, 28]} />
    </Strip>
  </node>
));
