/*
 * Draws a framed partner portrait, with a mark and a title, for reuse in other bounty views.
 */
import { Text, view } from '#kit';
import { HeadBox } from '#s/m/sect/offRwd/v/HeadBox';

/**
 * The title at y -60 hangs below the 92-unit frame, whose edge is at -46, so a parent must leave
 * room there.
 */
export default view(HeadBox, (self) => (
  <sprite name="HeadBox" ref={self.frame} size={[92, 92]}>
    <sprite name="picture" ref={self.picture} size={[76, 76]} />
    <sprite name="mark" ref={self.mark} scale={0.6} y={30} />
    <Text ref={self.title} role="name" fontSize={18} size={[108, 24]} y={-60} />
  </sprite>
));
