import { Picture, Rich, view } from '#kit';
import { ThmPag } from '#s/m/newAct/thmGft/v/ThmPag';
import { GiftPage } from './parts';

export default view(ThmPag, (self) => (
  <GiftPage self={self} name="ZhHuGf" title="战力护符">
    <Picture src="i/m/newAct/thmGft/amulet" size={[590, 330]} />
    <Rich text="随修为一同成长，攻击<color=#12a710>永久提升</color>" />
  </GiftPage>
));
