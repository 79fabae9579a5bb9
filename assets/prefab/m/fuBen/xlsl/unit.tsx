/*
 * Defines the card for one battle unit, shared by the guard's line-up and the team dialog.
 */
import { art, Bar, Card, place, Text, use, view } from '#kit';
import UnitHead from '#prefab/com/BatUnitHead';
import { BatUnitHead } from '#s/com/pet/v/BatUnitHead';
import { XLTmIt } from '#s/m/fuBen/xlsl/v/XLTmIt';

/**
 * Filled and vacant are two full faces on the same area, so one has to be hidden when the other
 * shows. The chosen frame comes after both and therefore draws over either; at 180 by 222 it stays
 * 2 inside the card's edge.
 */
export const unitCell = view(XLTmIt, (self) => (
  <Card name="XLTmIt" size={[184, 226]}>
    <node node={self.filled}>
      {place(UnitHead, { y: 50, with: [use(BatUnitHead, { ref: self.head })] })}
      <Text ref={self.fvLab} role="number" fontSize={19} y={-46} />
      <Bar ref={self.life} tone="red" size={[150, 24]} y={-82} label={{ ref: self.lifeText }} />
    </node>
    <node node={self.vacant}>
      <sprite src={art('round-plus')} y={36} />
      <Text ref={self.kind} role="heading" y={-30} />
      <Text role="caption" text="点击上阵" y={-68} />
    </node>
    <sprite node={self.chosen} src={art('cell-chosen')} size={[180, 222]} />
  </Card>
));
