import { Card, Rich, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { MsAgrT } from '#s/m/sect/zoo/v/pop/MsAgrT';

export default view(MsAgrT, (self) => (
  <Popup self={self} name="MsAgrT" size={[600, 560]} title="神兽破封">
    {[0, 1, 2].map((at) => (
      <Card size={[540, 120]}>
        <Rich ref={self.texts[at]} width={500} fontSize={22} lineHeight={32} />
      </Card>
    ))}
  </Popup>
));
