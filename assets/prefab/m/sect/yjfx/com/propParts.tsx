/*
 * Holds the two parts that the prop popups YjPrp1 and YjPrp2 share. Both take the popup's bindings
 * as PropPopup, so they use just what that type offers and work for either popup.
 */
import type { Bindings } from '#engine/markup';
import { art, COLOR, Rich, Text, tappable } from '#kit';
import type { PropPopup } from '#s/m/sect/yjfx/v/race/PropPopup';

type Props = { self: Bindings<PropPopup>; top: number };

/** Its name, how many are held, what it does. */
export function PropHead({ self, top }: Props) {
  // Heights count down from top: with 195 the name stands at 165 and the description at 111.
  return (
    <node name="head" y={top}>
      <Text ref={self.itemName} name="itemName" role="title" fontSize={28} align="left" x={-180} y={-30} />
      <Text role="light" text="持有" x={110} y={-30} />
      <Text ref={self.numLab} name="held" role="count" color={COLOR.gold} x={156} y={-30} />
      <Rich ref={self.descLab} role="light" fontSize={19} width={364} align="left" x={-182} y={-84} />
    </node>
  );
}

export function UseAll({ self, x, y }: { self: Bindings<PropPopup>; x: number; y: number }) {
  // The wrapper makes the words tappable along with the box. The mark starts inactive, so the
  // choice shows as off until the component turns it on.
  return tappable(
    <node name="useAll" size={[150, 52]} x={x} y={y}>
      <sprite src={art('check-box')} size={[34, 34]} x={-52} />
      <sprite node={self.togCheck} src={art('check-mark')} size={[34, 34]} x={-52} active={false} />
      <Text role="light" text="全部使用" x={16} />
    </node>,
    { onTap: self.flipAll },
  );
}
