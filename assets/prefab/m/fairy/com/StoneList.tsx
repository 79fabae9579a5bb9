import { art, Row } from '#kit';

const socket = (
  <sprite name="socket" src={art('cell-0')} size={[18, 18]}>
    <sprite name="gem" size={[16, 16]} />
  </sprite>
);

export default (
  <Row name="StoneList" gap={1} y={-40}>
    {Array(5).fill(socket)}
  </Row>
);
