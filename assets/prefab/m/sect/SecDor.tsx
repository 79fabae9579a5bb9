/*
 * Draws the double door to the sect, with a join button in front. The class gets the veil, both
 * halves and the light as separate nodes.
 */
import { art, Btn, TitlePlate, Veil, view } from '#kit';
import { SecDor } from '#s/m/sect/scene/v/SecDor';

/**
 * Used for both halves. It spans -480 to 0 in its parent, so the hinge-free edge is at zero and
 * `scaleX` -1 mirrors it to the right.
 */
const leaf = <sprite src="i/m/sect/door" size={[480, 1600]} x={-240} />;

export default view(SecDor, (self) => (
  <node name="SecDor">
    <Veil node={self.n_DCol} color="#fff3c4" opacity={255} />
    <node name="left" node={self.n_LDoor} x={-4}>
      {leaf}
    </node>
    <node name="right" node={self.n_RDoor} x={4} scaleX={-1}>
      {leaf}
    </node>
    <node name="light" node={self.n_DAni} scale={2.8} />
    <node name="welcome" node={self.n_JY}>
      <sprite src={art('glow')} color="#2b0604" size={[760, 320]} y={340} />
      <TitlePlate text="仙 宗" size={[300, 62]} scale={1.6} y={350} />
      <Btn name="btn_add" node={self.btn_add} form="l" text="加入仙宗" onTap={self.join} y={-330} />
    </node>
  </node>
));
