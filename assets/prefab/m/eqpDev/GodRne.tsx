import { view } from '#kit';
import { GodRne } from '#s/m/eqpDev/v/gems/GodRne';
import { CombinePage } from './parts';

export default view(GodRne, (self) => <CombinePage self={self} top="runes" rules={20164} />, { BtnStrs: '神符' });
