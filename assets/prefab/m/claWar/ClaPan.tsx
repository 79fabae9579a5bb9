import { view } from '#kit';
import { ClaPan } from '#s/m/claWar/v/ClaPan';

export default view(ClaPan, () => <node name="ClaPan" />, { BtnStrs: '我的战队,战队列表' });
