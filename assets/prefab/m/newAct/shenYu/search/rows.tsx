import type { Size2 } from '#kit';
import { Bar, Btn, Card, Text, view } from '#kit';
import { TargetRow } from '#s/m/newAct/shenYu/search/v/TargetRow';

/** A site or a task, how far it is, and the way there. */
export const targetRow = (size: Size2) =>
  view(TargetRow, (self) => (
    <Card name="TargetRow" size={size}>
      <Text ref={self.caption} role="name" align="left" size={[size[0] - 170, 32]} x={24 - size[0] / 2} y={17} />
      <Bar ref={self.bar} size={[size[0] - 180, 18]} x={-66} y={-20} />
      <Btn name="btn_to" node={self.btn} form="s" tone="jade" text="前往" onTap={self.go} x={size[0] / 2 - 76} />
      <Text ref={self.state} role="caption" fontSize={21} x={size[0] / 2 - 76} />
    </Card>
  ));
