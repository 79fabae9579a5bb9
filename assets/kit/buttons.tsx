import { Button, Toggle, ToggleContainer, type TouchEvent } from '#engine';
import {
  at,
  type Element,
  type Method,
  type NodeProps,
  place,
  type Settings,
  type SpriteProps,
  use,
} from '#engine/markup';
import { Tap } from '#m/cmp/Tap';
import { StandInWord } from '#m/ui/StandInWord';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { type FlowProps, Row } from './flow';
import { art, boxOf, COLOR, FACE, type Size2 } from './look';
import { Text, type TextProps } from './text';

export interface Tappable {
  /** A tap that misses it by a little is not for it when it may be for something else. */
  exact?: boolean;
  /** A method of the view. Leave it out where the view binds the node with `clk`. */
  onTap?: Method<[event: TouchEvent]>;
  /** Plays the close click. */
  leaves?: boolean;
}

/** Any element as a button: it gives way under the finger. */
export function tappable(element: Element, { exact, onTap, leaves }: Tappable = {}): Element {
  const tap = onTap && use(Tap, { handler: onTap, sound: leaves ? CLOSE_SOUND : undefined });
  return place(element, { with: [use(Button, { isExact: exact }), tap] });
}

const LETTERS = {
  amber: ['#7c3408', '#fff3c4'],
  jade: ['#ffffff', '#0f4f4c'],
  red: ['#ffffff', '#641111'],
  paper: ['#8d4a2c', '#fff8e0'],
  off: ['#f4f0e6', '#6a6254'],
} as const;

const FORMS = {
  l: { box: [236, 76], fontSize: 32, line: 2.4 },
  m: { box: [176, 62], fontSize: 27, line: 2.4 },
  s: { box: [120, 46], fontSize: 21, line: 1.8 },
} as const;

export type BtnProps = SpriteProps &
  Tappable & {
    text?: string;
    /** Amber: the one thing to do now. Jade: second choice, or "go there". Red: loss. Paper: neutral. */
    tone?: keyof typeof LETTERS;
    form?: keyof typeof FORMS;
    /** A small second line, such as a countdown: the child "sub". */
    sub?: string;
    label?: TextProps;
  };

/**
 * A text button. Its height is fixed by `form` and its `width` is free; the text is the child "Label". It may say that it
 * buys, so it takes only taps that are clearly meant for it.
 */
export function Btn({
  text = '',
  tone = 'amber',
  form = 'm',
  sub,
  label,
  onTap,
  leaves,
  children,
  ...props
}: BtnProps) {
  const { box, fontSize, line } = FORMS[form];
  const [width, height] = boxOf(props, box);
  const [color, lineColor] = LETTERS[tone];
  const letters = { fontFamily: FACE.serif, color, outline: [lineColor, line] } as const;
  const room: Size2 = [width - height * 0.4, height * 0.7];
  const src = art(tone === 'off' ? `button-off-${form}` : `button-${tone}-${form}-up`);
  const y = sub === undefined ? 1 : height * 0.14;
  return tappable(
    <sprite name="btn" src={src} size={[width, height]} {...props}>
      <Text
        {...letters}
        text={text}
        fontSize={fontSize}
        letterSpacing={text.length === 2 ? 4 : 0}
        size={room}
        y={y}
        {...label}
      />
      {sub !== undefined && <Text {...letters} name="sub" text={sub} fontSize={fontSize * 0.56} y={height * -0.23} />}
      {children}
    </sprite>,
    { exact: true, onTap, leaves },
  );
}

const ROUND_SIDES = { close: 54, back: 72, help: 40, plus: 40, minus: 40 };
/** These must be found even while pictures do not come. */
const WAYS_OUT: Record<string, string | undefined> = { close: '关闭', back: '返回' };
/** A thumb needs this much, however small the picture is. */
const LEAST_TARGET = 64;

function withTarget(name: string, picture: Element, side: number, props: NodeProps & Tappable): Element {
  const { onTap, leaves, ...node } = props;
  const target = Math.max(side, LEAST_TARGET);
  return tappable(
    place(
      <node name={name} size={[target, target]}>
        {picture}
      </node>,
      node,
    ),
    { onTap, leaves },
  );
}

/** `scale` is that of its picture. */
export function RoundBtn({ kind, scale = 1, ...props }: NodeProps & Tappable & { kind: keyof typeof ROUND_SIDES }) {
  const side = ROUND_SIDES[kind] * Number(scale);
  const word = WAYS_OUT[kind];
  const picture = (
    <sprite src={art(`round-${kind}`)} size={[side, side]} with={word ? [use(StandInWord, { word })] : []} />
  );
  return withTarget(`btn_${kind}`, picture, side, { leaves: kind === 'close' || kind === 'back', ...props });
}

const ARROW_ANGLES = { right: 0, up: 90, left: 0, down: -90 };

export function ArrowBtn({ to, ...props }: NodeProps & Tappable & { to: keyof typeof ARROW_ANGLES }) {
  const picture = <sprite src={art('arrow')} angle={ARROW_ANGLES[to]} scaleX={to === 'left' ? -1 : 1} />;
  return withTarget(to, picture, 0, props);
}

export function StepBtn({ kind, ...props }: NodeProps & Tappable & { kind: 'plus' | 'minus' }) {
  return withTarget(kind, <sprite src={art(`step-${kind}`)} />, 0, props);
}

export type ToggleProps = NodeProps & {
  checked?: boolean;
  ref?: Settings<Toggle>['ref'];
  onChange?: Settings<Toggle>['checkEvent'];
};

/** Any element with the children "on" and "off" as a toggle. */
export function toggling(element: Element, { checked = false, ref, onChange, ...node }: ToggleProps): Element {
  const toggle = use(Toggle, {
    checkMark: at('on'),
    uncheckedMark: at('off'),
    isChecked: checked,
    checkEvent: onChange,
    ref,
  });
  return place(place(element, { with: [toggle, use(Tap)] }), node);
}

/** A tick box, with its text on the right. */
export function Check({ text, color = COLOR.text, ...props }: ToggleProps & { text?: string }) {
  const width = 48 + (text ? text.length * 22 + 8 : 0);
  const x = 24 - width / 2;
  return toggling(
    <node name="check" size={[width, 48]}>
      <sprite name="off" src={art('check-box')} x={x} />
      <sprite name="on" src={art('check-box')} x={x}>
        <sprite src={art('check-mark')} />
      </sprite>
      {text !== undefined && <Text text={text} color={color} align="left" x={x + 22} />}
    </node>,
    props,
  );
}

export function Switch(props: ToggleProps) {
  return toggling(
    <node name="switch" size={[88, 48]}>
      <sprite name="off" src={art('switch-off')} />
      <sprite name="on" src={art('switch-on')} />
    </node>,
    props,
  );
}

/** The two faces of a lacquer tab, "on" and "off", each with a "Label" and an "icon". */
export function TabFaces({ text, ...props }: NodeProps & { text?: string }) {
  const [width] = boxOf(props, [142, 76]);
  const letters = { role: 'heading', text, size: [width - 22, 50] } as const;
  return (
    <node name="tab" size={[width, 76]} {...props}>
      <sprite name="off" src={art('tab-off')} size={[width, 76]}>
        <Text {...letters} fontSize={31} gradient={['#e9f6ee', '#a9cfc6']} outline={['#0a2630', 2]} />
        <sprite name="icon" />
      </sprite>
      <sprite name="on" src={art('tab-on')} size={[width, 84]} y={3} active={false}>
        <Text {...letters} fontSize={36} color="#8d3c16" outline={['#fff8dc', 2.4]} y={-3} />
        <sprite name="icon" />
      </sprite>
      <sprite name="lock" src={art('lock')} scale={0.5} x={width / 2 - 12} y={-24} active={false} />
    </node>
  );
}

export type TabsProps = FlowProps & {
  texts: readonly string[];
  /** The first checked tab; -1 for none. */
  chosen?: number;
  tabWidth?: number;
  refs?: readonly Settings<Toggle>['ref'][];
  /** Called with the toggle that became checked, whose node is named after its index. */
  onChange?: Settings<ToggleContainer>['checkEvent'];
};

/** Small tabs inside a page: a group of toggles named "0", "1" and so on. */
export function Tabs({ texts, chosen = 0, tabWidth = 132, refs, onChange, ...props }: TabsProps) {
  const face = (name: string, tone: 'amber' | 'paper', text: string) => (
    <sprite name={name} src={art(`button-${tone}-s-up`)} size={[tabWidth, 46]}>
      <Text role="heading" text={text} fontSize={26} color={LETTERS[tone][0]} size={[tabWidth - 18, 36]} />
    </sprite>
  );
  const tabs = texts.map((text, index) =>
    toggling(
      <node name={String(index)} size={[tabWidth, 52]}>
        {face('off', 'paper', text)}
        {face('on', 'amber', text)}
      </node>,
      { checked: index === chosen, ref: refs?.[index] },
    ),
  );
  const row = (
    <Row name="tabs" {...props}>
      {tabs}
    </Row>
  );
  return place(row, { with: [use(ToggleContainer, { checkEvent: onChange })] });
}
