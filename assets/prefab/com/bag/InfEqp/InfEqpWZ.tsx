import { view } from '#kit';
import { InfEqpWZ } from '#s/m/role/WZTZ/v/info/InfEqpWZ';
import { piecePopup } from './InfEqpG';

export default view(InfEqpWZ, (self) => piecePopup(self, '【套装收集】'));
