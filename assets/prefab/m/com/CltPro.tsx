import { view } from '#kit';
import { CltPro } from '#s/m/com/v/CltPro';
import { TimedBarLook } from './CollectBar';

export default view(CltPro, (self) => <TimedBarLook self={self} name="CltPro" />);
