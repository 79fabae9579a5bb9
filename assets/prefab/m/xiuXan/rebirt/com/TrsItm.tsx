/*
 * Gives BRItm a second look, a tappable step with a full mark.
 */
import { Text, tappable, view } from '#kit';
import { BRItm } from '#s/m/xiuXan/v/rebirt/BRItm';

/**
 * The effect, step and caption sit inside AnimNode and move with it; manNd stays outside and keeps
 * its place.
 */
export default view(BRItm, (self) => (
  <node name="TrsItm">
    {tappable(
      <node name="AnimNode" node={self.AnimNode} size={[140, 130]} y={34}>
        <node name="NodeAni" node={self.NodeAni} y={10} />
        <sprite src="i/m/xiuXan/rebirt/step" y={10} />
        <Text role="title" fontSize={30} text="点击转生" y={-52} />
      </node>,
    )}
    <sprite name="manNd" node={self.manNd} src="i/m/xiuXan/full" y={10} />
  </node>
));
