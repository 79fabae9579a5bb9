import { view } from '#kit';
import { EqpStnCmb } from '#s/m/eqpDev/v/gems/EqpStnCmb';
import { CombinePage } from './parts';

export default view(EqpStnCmb, (self) => <CombinePage self={self} top="gems" />);
