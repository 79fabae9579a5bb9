import { Btn, Column, Heading, place, Text, view } from '#kit';
import { BatGKF } from '#s/m/result/v/BatGKF';
import { Rewards, Setback, TITLE_Y } from './parts';

export default view(BatGKF, (self) => (
  <Setback self={self} title={<node name="titleNode" node={self.titleNode} y={TITLE_Y} />}>
    <Column name="node_3" node={self.node_3} gap={14} active={false}>
      <Column name="placing" node={self.placing}>
        <Heading line={150} label={{ ref: self.finalName }} />
        <Text name="lab_num" ref={self.lab_num} role="number" fontSize={56} />
      </Column>
      {place(<Rewards node={self.n_prize} />, { node: self.rewards })}
      <Btn name="cl_quit" node={self.cl_quit} form="l" width={270} onTap={self.closeUI} />
    </Column>
  </Setback>
));
