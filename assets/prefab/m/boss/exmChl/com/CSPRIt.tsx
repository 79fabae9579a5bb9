import { Card, COLOR, Row, Text, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { CSPRIt } from '#s/m/boss/exmChl/v/CSPRIt';

const line = { align: 'left', size: [200, 28] } as const;

export function placeRow(ofSect: boolean) {
  const x = ofSect ? -200 : -122;
  return view(CSPRIt, (self) => (
    <Card name="CSPRIt" size={[574, 108]}>
      <sprite ref={self.ground} size={[96, 60]} x={-236} opacity={150} />
      <sprite ref={self.medal} size={[56, 56]} x={-246} />
      <Text ref={self.place} role="heading" fontFamily="serif" x={-246} />
      {!ofSect && <Head ref={self.head} side={72} x={-170} />}
      <node name="taken" x={x + (ofSect ? 20 : 0)}>
        <Text {...line} ref={self.nameLine} role="name" color={COLOR.text} fontSize={22} y={ofSect ? 28 : 17} />
        {ofSect && <Text role="caption" text="宗主" fontSize={19} align="left" />}
        {ofSect && <Text {...line} ref={self.leader} fontSize={19} x={46} />}
        <Row anchor={[0, 0.5]} y={ofSect ? -28 : -17}>
          <Text role="caption" text={ofSect ? '通关境数' : '伤害'} fontSize={19} />
          <Text ref={self.value} role="number" align="left" size={[156, 28]} />
        </Row>
      </node>
      <Text node={self.vacant} role="heading" color={COLOR.caption} text="虚位以待" x={-50} />
      <Row node={self.rewards} anchor={[1, 0.5]} x={270} scale={0.9} />
    </Card>
  ));
}

export default placeRow(false);
