import { COLOR, Paper, Row, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CBfTip } from '#s/m/sect/zoo/v/pop/CBfTip';

export default view(CBfTip, (self) => (
  <node name="CBfTip">
    <Veil with={[use(Tap, { handler: self.colse })]} />
    <Paper name="panel" size={[480, 220]}>
      <sprite ref={self.frame} size={[92, 92]} x={-166} y={26}>
        <sprite ref={self.icon} size={[74, 74]} />
      </sprite>
      <Text ref={self.buffName} role="heading" align="left" x={-104} y={56} />
      <Text ref={self.desc} align="left" fontSize={21} size={[310, 60]} x={-104} y={6} />
      <Row node={self.timeRow} gap={8} y={-66}>
        <Text role="caption" fontSize={20} text="剩余时间" />
        <Text ref={self.time} role="number" color={COLOR.green} />
      </Row>
    </Paper>
  </node>
));
