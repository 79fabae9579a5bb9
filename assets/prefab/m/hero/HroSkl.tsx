import { view } from '#kit';
import { HroSkl } from '#s/m/hero/v/grow/HroSkl';
import { RaisePage } from './parts';

export default view(HroSkl, (self) => <RaisePage self={self} name="HroSkl" />);
