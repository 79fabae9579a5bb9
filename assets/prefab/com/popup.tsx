import { Animation } from '#engine';
import { type Bindings, clip } from '#engine/markup';
import {
  Column,
  dialogArea,
  type FlowProps,
  Paper,
  RoundBtn,
  type Size2,
  type TextProps,
  TitlePlate,
  use,
  Veil,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import type { CmpBse } from '#m/ui/CmpBse';
import { CLOSE_SOUND } from '#m/ui/Taps';

type PopupProps = Pick<FlowProps, 'name' | 'children' | 'gap'> & {
  self: Pick<Bindings<CmpBse>, 'colse'>;
  size: Size2;
  title: string;
  label?: TextProps;
  /** A tap on the popup itself closes it, too. */
  closesAnywhere?: boolean;
  /** A tap beside it does nothing. */
  stays?: boolean;
};

const SWELLING = [
  [0, 0.88],
  [0.2, 1, 'backOut'],
] as const;

/** The root of a popup that is put on a layer by its path, and so brings its own veil, paper and close button. */
export function Popup({ self, name, size, title, label, closesAnywhere, stays, gap = 12, children }: PopupProps) {
  const area = dialogArea(size);
  const entrance = use(Animation, {
    playOnLoad: true,
    clips: [clip({ name: 'in', nodes: { '': { scale: SWELLING } } })],
  });
  const closing = use(Tap, { handler: self.colse, sound: CLOSE_SOUND });
  return (
    <node name={name}>
      <Veil with={[!stays && closing]} />
      <Paper name="panel" size={size} with={[entrance, closesAnywhere && closing]}>
        <Column
          name="page"
          size={[area.width, area.height]}
          y={(area.top + area.bottom) / 2}
          gap={gap}
          justify="center"
        >
          {children}
        </Column>
        <TitlePlate text={title} label={label} y={size[1] / 2 + 5} />
        <RoundBtn kind="close" onTap={self.colse} x={size[0] / 2 - 18} y={size[1] / 2 - 9} />
      </Paper>
    </node>
  );
}
