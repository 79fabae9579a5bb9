/** The shared widgets as pieces of a layout, one line each. `ref` binds the widget's own component. */
import { Label, ProgressBar } from '#engine';
import { type Element, type NodeProps, type Settings, splitProps } from '#engine/markup';
import {
  at,
  Bar,
  type BarProps,
  boxOf,
  Card,
  place,
  Rich,
  type RichProps,
  RoundBtn,
  Text,
  type TextProps,
  use,
  view,
} from '#kit';
import Portrait, { HEAD_SIDE } from '#prefab/com/RHead';
import PowerPlate from '#prefab/com/ZhanLiNode';
import Selector, { Steps } from '#prefab/m/bag/NumSel';
import { HelpBtn } from '#s/com/HelpBtn';
import { NumSel } from '#s/com/NumSel';
import { PPyVaI } from '#s/com/PPyVaI';
import { PrgBase } from '#s/com/PrgBase';
import { PrgPro } from '#s/com/PrgPro';
import { Progress5 } from '#s/com/Progress5';
import { RHead } from '#s/com/RHead';
import { RichTextClick } from '#s/com/RichTextClick';
import { TimeDw } from '#s/com/TimeDw';
import { tipIntro } from '#s/com/tipIntro';
import { tipTitle } from '#s/com/tipTitle';
import { ZhanLiNode } from '#s/com/ZhanLiNode';

type Ref<Widget> = Pick<Settings<Widget>, 'ref'>;
type BarLook = Omit<BarProps, 'ref'>;

type CountdownProps = Omit<TextProps, 'ref'> &
  Pick<Settings<TimeDw>, 'ref' | 'timeFm' | 'endLb' | 'prefix' | 'suffix' | 'typeT' | 'bTmFm'>;

/** Takes the props of a `Text` too. */
export function Countdown({ ref, timeFm, endLb, prefix, suffix, typeT, bTmFm, ...text }: CountdownProps) {
  const clock = use(TimeDw, { ref, timeFm, endLb, prefix, suffix, typeT, bTmFm, timeLb: at('', Label) });
  return place(<Text name="countdown" role="number" {...text} />, { with: [clock] });
}

export function Power({ ref, ...props }: NodeProps & Ref<ZhanLiNode>) {
  return place(place(PowerPlate, { with: [use(ZhanLiNode, { ref })] }), props);
}

export function Head({ ref, side = HEAD_SIDE, ...props }: NodeProps & Ref<RHead> & { side?: number }) {
  const portrait = place(Portrait, { scale: side / HEAD_SIDE, with: [use(RHead, { ref })] });
  return place(
    <node name="head" size={[side, side]}>
      {portrait}
    </node>,
    props,
  );
}

const barParts = (look: BarLook) => ({
  ProCom: at('', ProgressBar),
  ChT: at('Label', Label),
  totalWidth: boxOf(look, [400, 0])[0],
});

export function CountBar({ ref, ...look }: BarLook & Ref<PrgBase>) {
  return place(<Bar label={{}} {...look} />, { with: [use(PrgBase, { ref, ...barParts(look) })] });
}

/** `marks`: where on the bar (0 to 1) it starts and each threshold lies; evenly spread without. */
export function TrackBar({ ref, marks = [], ...look }: BarLook & Ref<Progress5> & { marks?: readonly number[] }) {
  const track = use(Progress5, { ref, braPosArr: marks.join('|'), ...barParts(look) });
  return place(<Bar tone="amber" label={{}} {...look} />, { with: [track] });
}

export function SmoothBar({ ref, ...look }: BarLook & Ref<PrgPro>) {
  const smooth = use(PrgPro, { ref, Bar: at('bar'), track: at('track'), ...barParts(look) });
  return place(<Bar label={{}} {...look} />, { with: [smooth] });
}

/** The own value on the left, the other player's on the right. */
export function CompareRow({ ref, ...props }: NodeProps & Ref<PPyVaI>) {
  const row = view(
    PPyVaI,
    (self) => (
      <node name="compare" size={[590, 36]}>
        <Bar name="self" ref={self.spSelf} size={[230, 24]} x={-180} scaleX={-1} />
        <Bar name="other" ref={self.spOther} size={[230, 24]} x={180} tone="red" />
        <Text name="what" ref={self.lblName} size={[120, 32]} />
        <Text name="selfValue" ref={self.lblSelf} role="count" fontSize={18} align="right" x={-74} />
        <Text name="otherValue" ref={self.lblOther} role="count" fontSize={18} align="left" x={78} />
      </node>
    ),
    { ref },
  );
  return place(row, props);
}

/** The round "?" that opens the rules: a client message, or a text. */
export function Help(props: NodeProps & Pick<Settings<HelpBtn>, 'msgId' | 'text' | 'title'>) {
  const [node, rules] = splitProps(props);
  return place(<RoundBtn kind="help" {...node} />, { with: [use(HelpBtn, rules)] });
}

/** A `Rich` whose links jump: fill it with `ref.string(text)`. */
export function LinkText({ ref, ...rich }: Omit<RichProps, 'ref'> & Ref<RichTextClick>) {
  return place(<Rich {...rich} />, { with: [use(RichTextClick, { ref })] });
}

/** The number selector. `bare` leaves its confirm button out: read `ref.count`. */
export function Amount({ ref, bare, ...props }: NodeProps & Ref<NumSel> & { bare?: boolean }) {
  const selector: Element = bare ? view(NumSel, (self) => <Steps self={self} />) : Selector;
  return place(place(selector, { with: [use(NumSel, { ref })] }), props);
}

/** An exclamation mark and a short text. */
/** What has been won, on a picture. On paper the seal `seal-passed` says it. */
export function PassedTag(props: NodeProps) {
  return (
    <Card size={[110, 44]} {...props}>
      <Text role="name" text="已通关" />
    </Card>
  );
}

export function Hint({ text, ...props }: NodeProps & { text: string }) {
  return place(<node name="hint" height={30} with={[use(tipIntro, { strTitle: text, aimAnchorX: 0.5 })]} />, props);
}

/** A title between two ornaments. */
export function Ornamented({ text, ...props }: NodeProps & { text: string }) {
  return place(<node name="ornamented" height={30} with={[use(tipTitle, { strTitle: text })]} />, props);
}
