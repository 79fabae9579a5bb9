/*
 * A skill's detail dialog, with its present effect above the next grade's. It reuses the ShnSIt
 * tile, bound to `cell`, with `hasTip` false as the details are already open.
 */
import { DialogPage, Heading, place, Rich, use, view } from '#kit';
import { ShnSIt } from '#s/m/sect/zongm/v/ShnSIt';
import { ShnSTp } from '#s/m/sect/zongm/v/ShnSTp';
import Skill from './com/ShnSIt';

export default view(ShnSTp, (self) => (
  <DialogPage name="ShnSTp" size={[600, 500]} gap={16}>
    {place(Skill, { with: [use(ShnSIt, { ref: self.cell, hasTip: false })] })}
    <Heading line={160} label={{ ref: self.grade }} />
    <Rich ref={self.now} width={500} />
    <Heading line={160} text="下阶效果" />
    <Rich ref={self.next} width={500} />
  </DialogPage>
));
