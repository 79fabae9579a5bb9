import { ArrowBtn, Plate, Scroll, Text, view } from '#kit';
import { Nearlt } from '#s/m/main/v/nearby/Nearlt';

export default view(Nearlt, (self) => (
  <node name="Nearlt">
    <node name="mubNd" node={self.mubNd}>
      <Plate solid name="mubNd1" node={self.mubNd1} size={[190, 400]}>
        <Text ref={self.neartl} role="title" fontSize={28} text="附近玩家" y={170} />
        <Scroll content={self.headNd} size={[160, 330]} y={-22} />
        <ArrowBtn name="btnR1" to="right" x={-112} onTap={self.slide} />
      </Plate>
      <Plate solid name="mubNd2" node={self.mubNd2} size={[48, 150]} x={-126} active={false}>
        <Text ref={self.neart2} role="light" text="附近玩家" width={26} />
        <ArrowBtn name="btnR2" to="left" x={-44} onTap={self.slide} />
      </Plate>
    </node>
  </node>
));
