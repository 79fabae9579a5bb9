import { Picture, Rich, view } from '#kit';
import { ThmPag } from '#s/m/newAct/thmGft/v/ThmPag';
import { GiftPage } from './parts';

export default view(ThmPag, (self) => (
  <GiftPage self={self} name="PiXuGf" title="招财貔貅">
    <Picture src="i/m/newAct/thmGft/pixiu" size={[590, 330]} />
    <Rich text="永久提升挂机银两，修为精进时<color=#12a710>招来元宝</color>" />
  </GiftPage>
));
