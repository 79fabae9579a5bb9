/** The pieces that the dragon's pages share. */
import type { Children, NodeProps, Settings, SpriteProps } from '#engine/markup';
import {
  art,
  Btn,
  type BtnProps,
  Card,
  COLOR,
  Column,
  Picture,
  Plate,
  place,
  pulsing,
  Rich,
  Row,
  Text,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs } from '#prefab/com/growth';
import { Help, Power, SmoothBar } from '#prefab/com/widgets';
import { ButtonBadge } from '#prefab/m/grade/marks';
import { DRAGON_RULES, NODES } from '#s/m/dragon/ids';
import { DragonStage } from '#s/m/dragon/v/DragonStage';
import { SoulStatus } from '#s/m/dragon/v/raise/SoulStatus';

/**
 * Also used by the hint in DrgTun that takes the place of Status, so both keep one height.
 */
export const STATUS_HEIGHT = 430;

/** `node` takes the figure, whose feet are at the origin. */
export function Figure({ node, ...props }: NodeProps) {
  // The remaining props go to the outer node, so moving or scaling the figure takes its glow
  // along, while the caller's ref gets the inner node alone.
  return (
    <node name="figure" {...props}>
      <sprite src={art('glow')} size={[480, 420]} color="#fff3c8" opacity={130} y={130} />
      <node name="ainNode" node={node} />
    </node>
  );
}

/**
 * `figure` is spread onto Figure to place and scale the dragon, and `rules` is the message id for
 * the help button.
 */
type StageProps = Pick<SpriteProps, 'src'> & { height: number; figure: NodeProps; rules: number; children?: Children };

/**
 * The backdrop with the dragon, its name, level, star and power. DragonStage fills these, so a
 * page using it need not wire them. The children were built by the page, so their handlers stay
 * bound to the page's controller, and they come last to lie on top.
 */
export function Stage({ src, height, figure, rules, children }: StageProps) {
  return view(DragonStage, (self) => (
    <Picture src={src} height={height}>
      <Figure node={self.ainNode} {...figure} />
      <node name="leftTips" size={[60, 290]} x={-284} pin={{ top: 14 }}>
        <sprite src={art('board-teal')} size={[46, 196]} y={6} />
        <Text name="LabelName" ref={self.LabelName} role="title" fontSize={27} lineHeight={28} y={0} />
        <sprite src={art('medal-red')} size={[60, 60]} y={116} />
        <Text name="LabelLv" ref={self.LabelLv} role="count" fontSize={22} y={117} />
        <sprite name="SpriteStar" ref={self.SpriteStar} size={[52, 52]} y={-112} />
        <Text name="LabelStar" ref={self.LabelStar} role="count" fontSize={22} y={-115} />
      </node>
      <Power ref={self.fv} pin={{ bottom: 12 }} />
      <Help name="help" msgId={rules} x={290} pin={{ top: 4 }} />
      {children}
    </Picture>
  ));
}

/**
 * A row of NODES stars that start with the same picture. They have no names or refs, so they are
 * told apart by their order. At 25 px each, ten fit the 256 px that DrgSta gives them.
 */
export function StarSlots(props: NodeProps) {
  return (
    <Row gap={0} {...props}>
      {Array.from({ length: NODES }, () => (
        <sprite src="i/com/b/star-0" size={[25, 25]} />
      ))}
    </Row>
  );
}

/**
 * A large button with a badge that starts hidden. The width is taken out of the props because the
 * badge needs it too. The form can be overridden, as DrgSkT does with "m", but children passed in
 * would be replaced by the badge.
 */
export function MarkedBtn({ width = 236, ...props }: BtnProps) {
  return (
    <Btn form="l" width={width} {...props}>
      <ButtonBadge on={width} active={false} />
    </Btn>
  );
}

/**
 * A pulsing mark that the bag is full, hidden until its node is switched on. The props come last,
 * so a caller can override its place.
 */
export function BagFull(props: NodeProps) {
  return (
    <sprite
      name="man"
      src={art('medal-red')}
      size={[34, 34]}
      x={30}
      y={36}
      active={false}
      with={[pulsing()]}
      {...props}
    >
      <Text role="count" fontSize={19} text="满" />
    </sprite>
  );
}

/**
 * The width follows the text at 19 px a character plus 28 for the margins: the 11 characters in
 * DrgWsh give 237. This counts on full-width characters; Latin text would leave slack.
 */
export function Bubble({ text, ...props }: NodeProps & { text: string }) {
  return (
    <Plate solid name="ActBube" size={[text.length * 19 + 28, 38]} active={false} {...props}>
      <Text role="light" fontSize={19} color={COLOR.gold} text={text} />
    </Plate>
  );
}

/**
 * `ref` is split off because it should yield the SoulStatus component, while the other props
 * concern the node that is placed.
 */
export function Status({ ref, ...props }: NodeProps & Pick<Settings<SoulStatus>, 'ref'>) {
  const status = view(
    SoulStatus,
    (self) => (
      <Column name="status" size={[652, STATUS_HEIGHT]} gap={8}>
        <Picture src="i/m/dragon/altar" height={190}>
          <sprite src={art('glow')} size={[260, 190]} color="#fff3c8" opacity={170} x={-210} />
          <ItemCell name="n_Item" ref={self.n_Item} side={124} x={-210} />
          <Plate size={[400, 150]} x={84} />
          <Text name="itemName" ref={self.itemName} role="count" fontSize={28} x={84} y={46} />
          <Row name="levels" height={34} x={84} y={2}>
            <Text name="cur_Lev" ref={self.cur_Lev} role="count" fontSize={26} />
            <Row name="addA_Node" node={self.addA_Node} height={34}>
              <sprite src={art('arrow')} size={[22, 28]} />
              <Text name="nex_Lev" ref={self.nex_Lev} role="count" fontSize={26} color="#46ff69" />
            </Row>
          </Row>
          <SmoothBar ref={self.pro_Exp} size={[360, 26]} x={84} y={-42} label={{ active: false }} />
          <Text name="pro_Text" ref={self.pro_Text} role="count" fontSize={19} x={84} y={-42} />
          <Help name="btnHelp" msgId={DRAGON_RULES.levelUp} x={292} y={62} />
        </Picture>
        <Attrs name="self_Attr" ref={self.self_Attr} />
        <Attrs name="add_Attr" ref={self.add_Attr} columns={3} />
        <Text name="uplv_Desc" ref={self.uplv_Desc} role="caption" fontSize={20} />
        <Card height={60}>
          <Rich name="skill_Desc" ref={self.skill_Desc} fontSize={21} width={610} />
        </Card>
      </Column>
    ),
    { ref },
  );
  // Applies the caller's props, such as the name, to the finished view from outside.
  return place(status, props);
}
