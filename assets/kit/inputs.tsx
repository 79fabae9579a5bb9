/*
 * Builds the controls that show or take a value: a progress bar, a slider made from that bar, a
 * text field and a drop-down box. Each works out its box with `boxOf`, builds named child nodes,
 * and places the caller's remaining props on the root last. The engine components find their parts
 * by child name through `at`, so a renamed child must be renamed there too. The drop-down binds
 * its parts to fields of its view instead, and shows its entries in a `VirtualList`.
 */
import { EditBox, Label, ProgressBar, Slider, Sprite } from '#engine';
import { at, type NodeProps, place, type Settings, use, view } from '#engine/markup';
import { CombBox } from '#m/cmp/CombBox';
import { CombItm } from '#m/cmp/CombItm';
import { Tap } from '#m/cmp/Tap';
import { VirtualList } from './lists';
import { art, boxOf, COLOR } from './look';
import { Plate, Strip } from './surfaces';
import { Text, type TextProps } from './text';

export type BarProps = NodeProps & {
  tone?: 'jade' | 'amber' | 'red' | 'blue';
  progress?: number;
  ref?: Settings<ProgressBar>['ref'];
  /** Figures on the bar: the child "Label". */
  label?: TextProps;
  /** For a bar that lies on another. */
  trackless?: boolean;
};

/**
 * The track and the filling are laid out at this height and then scaled as a whole to the height
 * asked for.
 */
const BAR_HEIGHT = 26;

/** A progress bar of any height. */
export function Bar({ tone = 'jade', progress = 0, ref, label, trackless, ...props }: BarProps) {
  const [width, height] = boxOf(props, [400, BAR_HEIGHT]);
  // The round ends must not be squeezed, so a thinner bar is a scaled one.
  const scale = height / BAR_HEIGHT;
  // Length before scaling, so that the scaled bar comes out at `width`. For 360 by 18 the scale is
  // 18 / 26, the length 520, and 520 * 18 / 26 is 360 again. `totalLength` needs this unscaled
  // figure because the bar sprite itself carries the scale.
  const length = width / scale;
  const bar = use(ProgressBar, { barSprite: at('bar', Sprite), totalLength: length, progress, ref });
  // The filling is anchored at its left end and set at `-width / 2`, so it grows to the right.
  // That x belongs to the unscaled parent, hence `width` and not `length`.
  return place(
    <node name="progress" size={[width, height]} with={[bar]}>
      <sprite name="track" src={art('bar-track')} size={[length, BAR_HEIGHT]} scale={scale} active={!trackless} />
      <sprite
        name="bar"
        src={art(`bar-${tone}`)}
        size={[length * progress, BAR_HEIGHT]}
        scale={scale}
        anchor={[0, 0.5]}
        x={-width / 2}
      />
      {label && <Text role="count" fontSize={Math.max(16, Math.round(height * 0.74))} {...label} />}
    </node>,
    props,
  );
}

export type SlideProps = NodeProps & {
  progress?: number;
  ref?: Settings<Slider>['ref'];
  onChange?: Settings<Slider>['slideEvent'];
};

export function Slide({ progress = 0, ref, onChange, ...props }: SlideProps) {
  const [width] = boxOf(props, [360, 48]);
  // "progress" is the default name of the root node that `Bar` returns; giving the bar below
  // another name would break this lookup. The starting value goes to the slider, not to the bar.
  const slider = use(Slider, {
    handle: at('knob'),
    bar: at('progress', ProgressBar),
    progress,
    slideEvent: onChange,
    ref,
  });
  return place(
    <node name="slider" size={[width, 48]} with={[slider]}>
      <Bar tone="amber" size={[width, 18]} />
      <sprite name="knob" src={art('slider-knob')} />
    </node>,
    props,
  );
}

export type FieldProps = NodeProps & {
  placeholder?: string;
  align?: TextProps['align'];
  box?: Settings<EditBox>;
  ref?: Settings<EditBox>['ref'];
};

/** A text that the player types. `box` takes `maxLength`, `numeric`, `multiline` and the like. */
export function Field({ placeholder, align = 'left', box, ref, ...props }: FieldProps) {
  const [width, height] = boxOf(props, [320, 52]);
  // Both labels share this box, so the placeholder stands where the typed text will. It keeps 14
  // free at each side and 6 above and below: 292 by 40 in the usual field. Multiline text wraps
  // and starts at the top.
  const text: TextProps = {
    size: [width - 28, height - 12],
    horizontalAlign: align,
    ...(box?.multiline && { wrap: true, verticalAlign: 'top' }),
  };
  const labels = { textLabel: at('TEXT_LABEL', Label), placeholderLabel: at('PLACEHOLDER_LABEL', Label) };
  // `box` may override the label settings, but `ref` is spread last, so one given inside `box` has
  // no effect.
  return place(
    <sprite name="field" src={art('field')} size={[width, height]} with={[use(EditBox, { ...labels, ...box, ref })]}>
      <Text name="TEXT_LABEL" {...text} />
      <Text name="PLACEHOLDER_LABEL" {...text} text={placeholder} color={COLOR.caption} />
    </sprite>,
    props,
  );
}

/**
 * A drop-down box, dark because entries take the light colours of the qualities. Fill it with `initList`, and give it,
 * or the row that holds it, a `zIndex` over what lies below.
 */
export function DropDown({ ref, ...props }: NodeProps & { ref?: Settings<CombBox>['ref'] }) {
  const [width, height] = boxOf(props, [240, 52]);
  // The list keeps an inset of 5 at each side, which leaves `width - 10` for its view port; an
  // entry of `width - 12` fits in that. The port is 190 high, a little less than four entries of
  // 48.
  const entry = view(CombItm, (self) => (
    <node name="entry" size={[width - 12, 48]}>
      <Strip node={self.sprite} size={[width - 16, 44]} opacity={150} />
      <Text ref={self.label} role="name" fontSize={21} size={[width - 32, 36]} />
    </node>
  ));
  // The list is anchored at its top edge and hangs 4 below the box: at a height of 52 its y is
  // -30. It starts inactive.
  const box = view(CombBox, (self) => (
    <Plate solid name="dropDown" size={[width, height]} with={[use(Tap, { handler: self.flip })]}>
      <Text ref={self.curLabel} role="name" fontSize={21} size={[width - 72, 36]} x={-20} />
      <node name="triangle" node={self.triangle} size={[height, height]} x={(width - height) / 2} angle={-90}>
        <sprite src={art('arrow')} scale={0.66} />
      </node>
      <VirtualList
        ref={self.dropDown}
        render={self.onList}
        item={entry}
        size={[width, 200]}
        gap={0}
        inset={5}
        ground={<Plate solid />}
        anchor={[0.5, 1]}
        y={-height / 2 - 4}
        active={false}
      />
    </Plate>
  ));
  // `ref` yields the `CombBox` on the root, while the list inside is bound to that view's own
  // field `dropDown`.
  return place(place(box, { with: [use(CombBox, { ref })] }), props);
}
