import { COLOR, Picture, Plate, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { FstPay } from '#s/m/fstPay/v/FstPay';
import { dayOffer, WIDTH } from './parts';

export default view(FstPay, (self) => (
  <Popup self={self} name="FstPay" size={[660, 830]} title="首充">
    <Picture ref={self.banner} size={[WIDTH, 260]}>
      <Plate size={[220, 44]} pin={{ left: 16, bottom: 14 }}>
        <Text ref={self.power} role="count" fontSize={26} color={COLOR.gold} />
      </Plate>
    </Picture>
    {dayOffer(self, 340)}
  </Popup>
));
