import { view } from '#kit';
import { HroGrd } from '#s/m/hero/v/grow/HroGrd';
import { StepPage } from './parts';

export default view(HroGrd, (self) => <StepPage self={self} name="HroGrd" verb="进阶" top="已满阶" />);
