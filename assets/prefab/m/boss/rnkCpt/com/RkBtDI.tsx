import { Bar, Card, COLOR, place, Rich, Text, use, view } from '#kit';
import UnitHead from '#prefab/com/BatUnitHead';
import { Head } from '#prefab/com/widgets';
import { BatUnitHead } from '#s/com/pet/v/BatUnitHead';
import { RkBtDI } from '#s/m/boss/rnkCpt/v/RkBtDI';

export default view(RkBtDI, (self) => (
  <Card name="RkBtDI" size={[574, 108]}>
    <Head ref={self.playerHead} side={82} x={-222} />
    {place(UnitHead, { x: -222, scale: 0.85, with: [use(BatUnitHead, { ref: self.unitHead })] })}
    <Text ref={self.unitName} role="name" color={COLOR.text} align="left" size={[250, 32]} x={-160} y={20} />
    <Rich ref={self.damage} align="right" x={262} y={20} />
    <Bar ref={self.bar} tone="amber" size={[424, 22]} x={51} y={-20} />
  </Card>
));
