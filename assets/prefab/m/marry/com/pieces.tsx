/*
 * Holds the building blocks that several pages share: marks, a feed panel, a hovering treasure, a
 * round button, a skill cell and a titled section. Most take the caller's node properties and
 * spread them last on their outer node, so a caller can override defaults such as position or
 * active. Feed differs, as it wraps a component of its own and places that, and SkillFace takes
 * the bindings of a component instead.
 */
import { Animation } from '#engine';
import { type Bindings, clip, type NodeProps, type Settings } from '#engine/markup';
import {
  art,
  Badge,
  Bar,
  BIG,
  Btn,
  Card,
  COLOR,
  Heading,
  place,
  Ribbon,
  Row,
  Text,
  tappable,
  turning,
  use,
  view,
} from '#kit';
import { Cost } from '#prefab/com/growth';
import { FeedPanel } from '#s/m/marry/v/com/FeedPanel';
import type { MarSkillCell } from '#s/m/marry/v/com/MarSkillCell';

/**
 * Shared with pages that show other cards in the feed's place, so that these match its size.
 */
export const FEED_SIZE = [BIG.width, 204] as const;

/**
 * Starts inactive; the spread comes after it, so a caller can pass active or a node to control it.
 */
export const Red = ({ x = 78, y = 22, ...props }: NodeProps) => <Badge x={x} y={y} active={false} {...props} />;

/**
 * Hidden by default like Red; a caller that wraps it in a card of its own passes active.
 */
export const TopMark = ({ text = '已满级', ...props }: NodeProps & { text?: string }) => (
  <Ribbon name="top" text={text} active={false} {...props} />
);

/**
 * The ref is that of the FeedPanel component, not of a node, which is why it is listed apart from
 * NodeProps.
 */
type FeedProps = NodeProps & Pick<Settings<FeedPanel>, 'ref'> & { up?: string; auto?: string; saveFlag?: string };

/** Without `auto` it has one button. */
export function Feed({ ref, up = '升级', auto, saveFlag, ...props }: FeedProps) {
  // The view is built anew on each call because the captions, saveFlag and ref are fixed into it.
  // Without auto the second button is not created, so reds[1] and l_btAU stay unbound, and the
  // first button takes the amber tone instead of jade. The top mark lies outside the raising node,
  // so that node can be hidden while the mark shows.
  const panel = view(
    FeedPanel,
    (self) => (
      <Card name="feed" size={FEED_SIZE}>
        <Text name="level" ref={self.lbl_LV} role="name" fontSize={28} x={-262} y={68} />
        <node name="raising" node={self.n_onlyUp}>
          <Bar ref={self.p_Pro} tone="red" size={[500, 26]} x={48} y={68} label={{ ref: self.lbl_Pro }} />
          <Cost ref={self.cost} saveFlag={saveFlag} y={16} />
          <Row name="buttons" gap={48} y={-54}>
            <Btn name="bt_Up" text={up} tone={auto ? 'jade' : 'amber'} onTap={self.up}>
              <Red node={self.reds[0]} />
            </Btn>
            {auto !== undefined && (
              <Btn name="bt_AutoUp" text={auto} label={{ ref: self.l_btAU }} onTap={self.auto}>
                <Red node={self.reds[1]} />
              </Btn>
            )}
          </Row>
        </node>
        <TopMark node={self.n_YMJ} y={-14} />
      </Card>
    ),
    { ref },
  );
  // Position, node and the like apply to the placed panel, not to the card inside it.
  return place(panel, props);
}

/**
 * Each row is time, y and easing. The last y equals the first, -5, so the loop restarts without a
 * jump.
 */
const BOBBING = [
  [0, -5],
  [1.6, 5, 'sineInOut'],
  [3.2, -5, 'sineInOut'],
] as const;

/** A ring, a token or a house hovers in turning light; `node` is the holder of its picture. */
export function Treasure({ node, ...props }: NodeProps) {
  // Starts by itself on load, so callers need no call to set it going.
  const bob = use(Animation, {
    playOnLoad: true,
    clips: [clip({ name: 'bob', wrapMode: 'loop', nodes: { '': { y: BOBBING } } })],
  });
  // The bobbing sits on the inner node because it keeps writing y there; the caller's y goes to
  // the outer node and is left alone. The rays stay outside the bob and only turn.
  return (
    <node name="treasure" {...props}>
      <sprite name="rays" src={art('rays')} size={[340, 340]} color="#ffe3c0" opacity={150} with={[turning(40)]} />
      <node name="ani" node={node} with={[bob]} />
    </node>
  );
}

/** A round button on a picture, with its name below. */
export function Medal({
  icon,
  text,
  onTap,
  children,
  ...props
}: NodeProps & { icon: 'instance' | 'levels' | 'resonance'; text: string } & Parameters<typeof tappable>[1]) {
  // Children come last and so are drawn over the icon and text, which suits a badge.
  return tappable(
    <node size={[88, 96]} {...props}>
      <sprite name="icon" src={`i/m/marry/${icon}`} size={[74, 74]} y={10} />
      <Text role="light" fontSize={20} outline={[COLOR.ink, 2.4]} text={text} y={-34} />
      {children}
    </node>,
    { onTap },
  );
}

/**
 * Works for any component whose bindings fit MarSkillCell; just the mark's wording differs between
 * users.
 */
export function SkillFace({ self, mark }: { self: Bindings<MarSkillCell>; mark: string }) {
  // The chosen frame and the red mark start off, while the mark text does not, so the component
  // has to hide it where it does not apply.
  return tappable(
    <sprite name="skill" ref={self.s_ig} src={art('cell-4')} size={[88, 88]}>
      <sprite name="icon" ref={self.s_icon} size={[74, 74]} />
      <Text name="level" ref={self.lbl_Lv} role="count" fontSize={19} align="right" x={39} y={-28} />
      <Text name="mark" node={self.n_noAct} role="count" fontSize={19} text={mark} y={-28} />
      <sprite name="chosen" node={self.n_sel} src={art('cell-chosen')} size={[92, 92]} active={false} />
      <Red node={self.n_red} x={38} y={38} />
    </sprite>,
    { onTap: self.choose },
  );
}

/**
 * Taken from the parameters of Text, so it follows if the accepted ref type changes there.
 */
type LabelRef = Parameters<typeof Text>[0]['ref'];

/** A heading over one line of text. */
export function Section({
  title,
  titleRef,
  textRef,
  ...props
}: NodeProps & { title?: string; titleRef?: LabelRef; textRef: LabelRef }) {
  // A caller may give a fixed title, a titleRef to set it later, or both.
  return (
    <Card deep name="section" size={[580, 104]} {...props}>
      <Heading text={title} label={{ ref: titleRef }} line={170} y={24} />
      <Text name="words" ref={textRef} role="name" size={[540, 34]} y={-22} />
    </Card>
  );
}
