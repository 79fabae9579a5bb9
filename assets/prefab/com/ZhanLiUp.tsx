import { font } from '#engine/markup';
import { COLOR, Plate, Row, Text, view } from '#kit';
import { ZhanLiUp } from '#s/com/notice/ZhanLiUp';

export default view(ZhanLiUp, (self) => (
  <node name="ZhanLiUp">
    <Plate solid size={[430, 76]} />
    <node name="bursts" node={self.nAnim} />
    <Row name="line" height={76} gap={8} anchor={[0, 0.5]} x={-190}>
      <sprite name="sign" src="i/com/attr/power" size={[44, 44]} />
      <Text name="tip" role="title" text="战力" />
      <label
        name="value"
        ref={self.txt_value}
        font={font('f/num/power')}
        fontSize={46}
        text="0"
        size={[244, 60]}
        overflow="shrink"
        horizontalAlign="left"
      />
    </Row>
    <node name="gainPlace" x={130} y={44}>
      <Text
        name="gain"
        ref={self.txt_addValue}
        role="count"
        fontSize={42}
        color="#46ff69"
        outline={[COLOR.lacquerInk, 3.5]}
      />
    </node>
  </node>
));
