import { font } from '#engine/markup';
import { Plate, RoundBtn, Row, Text, view } from '#kit';
import { ZhanLiNode } from '#s/com/ZhanLiNode';

export default view(ZhanLiNode, (self) => (
  <node name="ZhanLiNode" size={[340, 52]}>
    <Plate solid name="bg" node={self.node_bg} size={[340, 52]}>
      <node name="shine" node={self.nAnim} />
    </Plate>
    <Row name="line" height={52} gap={6}>
      <sprite name="sign" src="i/com/attr/power" size={[32, 32]} />
      <Text name="tip" node={self.node_fpTip} role="title" fontSize={30} text="战力" />
      <label name="value" ref={self.lbl_fp} font={font('f/num/power')} fontSize={32} text="0" />
      <RoundBtn kind="help" node={self.node_lookInfo} onTap={self.onDetails} width={48} active={false} />
    </Row>
  </node>
));
