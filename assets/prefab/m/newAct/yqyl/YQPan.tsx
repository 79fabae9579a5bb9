import { view } from '#kit';
import { YQPan } from '#s/m/newAct/yqyl/v/YQPan';

export default view(YQPan, () => <node name="YQPan" />);
