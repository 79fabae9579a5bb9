/*
 * Gives BRItm a plain button as its look, with the effect inside it.
 */
import { Btn, view } from '#kit';
import { BRItm } from '#s/m/xiuXan/v/rebirt/BRItm';

/**
 * Only btnBrk and NodeAni are bound here, so BRItm cannot count on AnimNode or manNd.
 */
export default view(BRItm, (self) => (
  <node name="BrkItm">
    <Btn name="btnBrk" node={self.btnBrk} text="突破">
      <node name="NodeAni" node={self.NodeAni} />
    </Btn>
  </node>
));
