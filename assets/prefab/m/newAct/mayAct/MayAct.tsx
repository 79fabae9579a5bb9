import { view } from '#kit';
import { MayAct } from '#s/m/newAct/mayAct/v/MayAct';

export default view(MayAct, () => <node name="MayAct" />);
