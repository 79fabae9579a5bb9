/** The one list from which pets are picked, and the dialog round it. */
import type { Bindings, Element, NodeProps, Settings } from '#engine/markup';
import { ArrowBtn, BIG, Btn, boxOf, Card, DialogPage, place, type Size2, Text, VirtualList, view } from '#kit';
import Head from '#prefab/m/com/PetHed';
import { PetPicker } from '#s/com/pet/v/PetPicker';
import type { PickPets } from '#s/com/pet/v/PickPets';

/**
 * Only `ref` and `pageStep` go to the component; the remaining node props size and place the
 * picker from outside.
 */
type PickerProps = NodeProps &
  Pick<Settings<PetPicker>, 'ref' | 'pageStep'> & {
    /** One line that scrolls sideways; it needs a height of 162. */
    horizontal?: boolean;
    /** In place of the head. */
    item?: Element;
    /**
     * Text of the mark over an empty list; "暂无宠物" when left out.
     */
    empty?: string;
  };

/** It is named "picker", and its list takes what it grows. */
export function Picker({ ref, horizontal, item = Head, empty = '暂无宠物', pageStep, ...props }: PickerProps) {
  // The size is worked out once, because the root, the list and the sideways arrow's x all depend
  // on it. The fallback height of 162 suits the one-line form.
  const size = boxOf(props, [BIG.width, 162]);
  // The component gets a page step of 4 sideways or 8 downwards unless the caller sets one. The
  // empty mark starts hidden.
  const picker = view(
    PetPicker,
    (self) => (
      <node name="picker" size={size}>
        <VirtualList
          ref={self.list}
          render={self.render}
          item={item}
          horizontal={horizontal}
          lanes={horizontal ? 1 : 0}
          gap={2}
          inset={7}
          ground={<Card deep />}
          size={size}
          pin="parent"
        />
        <Text name="nothing" node={self.emptyMark} role="heading" text={empty} active={false} />
        {horizontal ? (
          <ArrowBtn to="right" name="next" node={self.nextArrow} onTap={self.OnNext} x={size[0] / 2 + 4} />
        ) : (
          <ArrowBtn to="down" name="next" node={self.nextArrow} onTap={self.OnNext} pin={{ bottom: -32 }} />
        )}
      </node>
    ),
    { ref, pageStep: pageStep ?? (horizontal ? 4 : 8) },
  );
  return place(picker, props);
}

type DialogProps = Pick<PickerProps, 'item' | 'empty'> & {
  /**
   * Just these four bindings are needed, so another view with the same members can use the dialog
   * too.
   */
  self: Pick<Bindings<PickPets>, 'picker' | 'hint' | 'counter' | 'confirm'>;
  name: string;
  size?: Size2;
};

/**
 * The picker gets what the other parts leave: with the default size that is 800 - 258 = 542 high.
 * A changed hint, counter or button height means changing 258 as well.
 */
export function PickDialog({ self, name, size = [650, 800], ...list }: DialogProps) {
  return (
    <DialogPage name={name} size={size} gap={8}>
      <Text name="hint" ref={self.hint} size={[580, 32]} />
      <Picker ref={self.picker} size={[590, size[1] - 258]} {...list} />
      <Text name="counter" ref={self.counter} role="number" fontSize={23} size={[300, 44]} verticalAlign="bottom" />
      <Btn name="confirm" text="确定" form="l" onTap={self.confirm} />
    </DialogPage>
  );
}
