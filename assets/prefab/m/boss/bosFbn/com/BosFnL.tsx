import { art, Text, tappable, view } from '#kit';
import { BosFnL } from '#s/m/boss/v/realm/BosFnL';

export const LAYER_SIZE = [132, 52] as const;

export default view(BosFnL, (self) =>
  tappable(
    <node name="BosFnL" size={LAYER_SIZE}>
      <sprite src={art('button-paper-s-up')} size={[132, 46]} />
      <sprite node={self.selectTitleANode} src={art('button-amber-s-up')} size={[132, 46]} />
      <Text ref={self.title} role="heading" fontSize={25} />
    </node>,
    { onTap: self.tapped },
  ),
);
