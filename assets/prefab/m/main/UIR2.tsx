import { Badge, Plate, RoundBtn, Row, Scroll, view } from '#kit';
import { UIR2 } from '#s/m/main/UIR2';
import { Edge, Medallion, STAGE_Y } from './parts';

export default view(UIR2, (self) => (
  <node name="UIR2">
    <Edge side="bottomLeft">
      <node name="NodeFucTip" node={self.NodeFucTip} x={-237} y={STAGE_Y + 46} />
    </Edge>
    <Edge side="topRight" name="Right2">
      <node name="UIRight2" node={self.nde_Main} x={206} y={424} active={false} />
      <Medallion name="nde_Xjzj" node={self.nde_Xjzj} icon="activity" text="仙界之战" x={206} y={310} active={false}>
        <Badge name="SpriteRed" x={25} y={28} active={false} />
      </Medallion>
      <Row
        name="ActNoticeNodes"
        node={self.ActNoticeNodes}
        anchor={[1, 0.5]}
        height={92}
        x={250}
        y={200}
        active={false}
      />
      <node name="panel" x={-20} y={500} active={false}>
        <Plate solid name="nde_Bg" node={self.nde_Bg} size={[400, 190]} anchor={[0.5, 1]} x={-25} />
        <Scroll name="nde_actCnt" ref={self.nde_actCnt} grid gap={0} size={[370, 170]} anchor={[0.5, 1]} y={-10} />
        <RoundBtn kind="close" node={self.nde_actClose} x={170} scale={0.8} />
      </node>
    </Edge>
  </node>
));
