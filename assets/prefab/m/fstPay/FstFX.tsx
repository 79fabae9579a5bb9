import { Picture, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { FstFX } from '#s/m/fstPay/v/FstFX';
import { dayOffer, WIDTH } from './parts';

export default view(FstFX, (self) => (
  <Popup self={self} name="FstFX" size={[660, 1010]} title="首充投资">
    <Picture src="i/m/newAct/banner/invest" size={[WIDTH, 220]} />
    {dayOffer(self, 564)}
  </Popup>
));
