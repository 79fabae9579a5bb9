import { view } from '#kit';
import { HroStr } from '#s/m/hero/v/grow/HroStr';
import { StepPage } from './parts';

export default view(HroStr, (self) => <StepPage self={self} name="HroStr" verb="升星" top="已满星" />);
