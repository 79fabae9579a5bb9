import { Row, Strip, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { PetAkT } from '#s/m/pet/v/awaken/PetAkT';

export default view(PetAkT, (self) => (
  <Popup self={self} name="PetAkT" size={[520, 280]} title="觉醒属性">
    {[0, 1, 2].map((at) => (
      <Strip size={[440, 48]}>
        <Row>
          <Text ref={self.names[at]} fontSize={24} />
          <Text name="num" ref={self.gains[at]} role="number" fontSize={24} />
        </Row>
      </Strip>
    ))}
  </Popup>
));
