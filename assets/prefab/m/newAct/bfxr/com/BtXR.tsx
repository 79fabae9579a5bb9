import { art, Card, COLOR, Text, tappable } from '#kit';

/** A play that brings extra drops. */
export const BtXR = tappable(
  <Card name="BtXR" size={[308, 150]}>
    <sprite src={art('rays')} color={COLOR.gold} size={[130, 130]} x={-76} />
    <sprite name="CF" size={[104, 104]} x={-76} />
    <Text name="name" role="heading" fontSize={30} x={62} />
  </Card>,
);

export default BtXR;
