import { Plate, Row } from '#kit';
import { SOCKETS } from '#s/com/equip/kinds';

export default (
  <Row name="StoneList" gap={0} y={-38}>
    {SOCKETS.map(() => (
      <Plate solid name="socket" size={[21, 21]}>
        <sprite name="gem" size={[20, 20]} />
      </Plate>
    ))}
  </Row>
);
