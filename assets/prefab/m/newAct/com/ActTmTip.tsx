import type { NodeProps } from '#engine/markup';
import { Card, COLOR, Column, Heading, Row, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { TimeDw } from '#s/com/TimeDw';
import { ActTmTip } from '#s/m/newCht/v/ActTmTip';

const Line = ({ caption, children, ...props }: NodeProps & { caption: string }) => (
  <Row height={44} gap={12} {...props}>
    <Text text={caption} role="caption" fontSize={23} size={[104, 36]} />
    {children}
  </Row>
);
const VALUE = { size: [360, 36], align: 'left', fontSize: 23 } as const;

export default view(ActTmTip, (self) => (
  <node name="ActTmTip">
    <Veil name="close" node={self.bg} with={[use(Tap, { handler: self.colse })]} />
    <Card size={[560, 290]}>
      <Column gap={4}>
        <Heading text="活动时间" />
        <Line caption="开始时间">
          <Text ref={self.s_time} {...VALUE} />
        </Line>
        <Line caption="结束时间">
          <Text ref={self.e_time} {...VALUE} />
        </Line>
        <Line caption="关闭时间" node={self.c_node}>
          <Text ref={self.c_time} {...VALUE} />
        </Line>
        <Line caption="剩余时间">
          <Text ref={self.leftLb} color={COLOR.green} with={[use(TimeDw, { ref: self.p_time })]} {...VALUE} />
        </Line>
      </Column>
    </Card>
  </node>
));
