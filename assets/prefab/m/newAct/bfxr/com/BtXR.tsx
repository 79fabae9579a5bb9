import { art, tappable } from '#kit';

/** A play that brings extra drops. */
export const BtXR = tappable(
  <sprite name="BtXR" src={art('frame-card')} size={[150, 150]}>
    <sprite name="CF" size={[110, 110]} />
  </sprite>,
);

export default BtXR;
