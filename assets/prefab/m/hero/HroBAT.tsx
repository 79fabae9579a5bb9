import { view } from '#kit';
import { HroBAT } from '#s/m/hero/v/grow/HroBAT';
import { RaisePage } from './parts';

export default view(HroBAT, (self) => <RaisePage self={self} name="HroBAT" />);
