/*
 * Supplies only an empty node, which ZSMyCp gets as NodeP.
 */
import { view } from '#kit';
import { ZSMyCp } from '#s/m/newAct/zszz/v/ZSMyCp';

export default view(ZSMyCp, (self) => <node name="ZSMyCp" node={self.NodeP} />);
