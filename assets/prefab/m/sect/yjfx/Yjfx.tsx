/*
 * Draws the race's screen in layers from back to front: the sky, holders for swords and for an
 * overlay, a full-size catcher of taps, the controls at the top and bottom, and a column for
 * buffs. The order matters, since a later sibling lies over an earlier one. The component fills
 * the holders and turns on what starts inactive.
 */
import { BlockTouches } from '#engine';
import type { NodeProps } from '#engine/markup';
import { art, Btn, COLOR, Column, Plate, RoundBtn, Row, type Tappable, Text, tappable, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { PROP_ITEM, PROPS } from '#s/m/sect/yjfx/ids';
import { Yjfx } from '#s/m/sect/yjfx/v/race/Yjfx';

/**
 * Width of one copy of the backdrop. Both sky layers hold two copies side by side, so a shift of
 * 960 to the left looks the same as no shift.
 */
const WIDTH = 960;
const HEIGHT = 1600;
/**
 * Shared by the medallions and the prop buttons to keep them in one row.
 */
const FOOT_Y = -540;
/**
 * Looked up by the entries of PROPS; one added there needs a text here and a handler in taps.
 */
const NAMES = { HuDun: '护盾', QiangHua: '强化', ZhangQi: '瘴气', YuJian: '御剑' };
/** What passes close by, once for each width of the screen. */
const PASSING: [src: string, x: number, y: number, scale: number][] = [
  ['cloud', 180, 330, 0.9],
  ['house_park', 610, 400, 0.5],
  ['cloud', 760, -20, 1.1],
  ['cloud', 330, -230, 1.3],
  ['house_altar', 130, -330, 0.6],
  ['cloud', 700, -420, 1.6],
];

type Props = NodeProps & Tappable & { picture: number; text: string };

/**
 * The spread comes after size but before active, so a caller may change the size, yet the button
 * starts hidden whatever is passed. onTap is taken out of the props because tappable needs it, not
 * the node.
 */
function PropButton({ picture, text, children, onTap, ...props }: Props) {
  return tappable(
    <node size={[92, 96]} {...props} active={false}>
      <sprite name="SpriteSel" src={art('cell-chosen')} size={[96, 96]} y={6} active={false} />
      <sprite src={art('cell-4')} size={[82, 82]} y={6} />
      <sprite src={`i/m/bag/itIcon/${picture}`} size={[66, 66]} y={8} />
      <Text role="count" text={text} y={-42} />
      {children}
    </node>,
    { onTap },
  );
}

export default view(Yjfx, (self) => {
  const taps = {
    HuDun: self.showHuDun,
    QiangHua: self.showQiangHua,
    ZhangQi: self.showZhangQi,
    YuJian: self.showYuJian,
  };
  // In the near layer the first cloud stands at 180 and again at 1140; as the layer begins at
  // -480, that is -300 and 660 from the middle. bufClose comes before both edges, so the controls
  // stay above it and a tap beside them goes to closeProp. The props at index 0 to 3 stand at x
  // -165, -55, 55 and 165, with props and counts read by the same index.
  return (
    <node name="Yjfx">
      <node name="sky" size={[WIDTH, HEIGHT]} with={[use(BlockTouches)]}>
        <node name="far" node={self.bg1Nd} x={-WIDTH / 2}>
          {[0, 1].map((at) => (
            <sprite src="i/m/sect/yjfx/sky" size={[WIDTH, HEIGHT]} anchor={[0, 0.5]} x={at * WIDTH} />
          ))}
        </node>
        <node name="near" node={self.bg2Nd} size={[2 * WIDTH, HEIGHT]} anchor={[0, 0.5]} x={-WIDTH / 2}>
          {[0, 1].flatMap((at) =>
            PASSING.map(([src, x, y, scale]) => (
              <sprite src={`i/m/sect/${src}`} x={x + at * WIDTH} y={y} scale={scale} />
            )),
          )}
        </node>
      </node>
      <node name="swords" node={self.aniUIP} />
      <node name="overlay" node={self.matchUIP} />
      <node
        name="bufClose"
        node={self.bufClose}
        size={[WIDTH, HEIGHT]}
        active={false}
        with={[use(Tap, { handler: self.closeProp })]}
      />
      <Edge side="top">
        <Plate name="stage" solid size={[420, 56]} y={590}>
          <Row gap={16}>
            <Text ref={self.stageLab} name="stageName" role="title" fontSize={24} />
            <Text ref={self.actTLab} name="stageTime" role="count" color={COLOR.gold} />
          </Row>
        </Plate>
        <RoundBtn kind="help" name="ruleBtn" x={256} y={590} onTap={self.showRules} />
      </Edge>
      <Edge side="bottom">
        <Btn name="btnDJ" node={self.btnDJ} form="l" text="登剑" y={-420} active={false} onTap={self.board} />
        <Medallion name="btnYG" icon="skill" text="运功" x={-300} y={FOOT_Y} onTap={self.channel} />
        <Medallion name="leave" icon="leave" text="离开" x={300} y={FOOT_Y} onTap={self.leave} />
        {PROPS.map((prop, at) => (
          <PropButton
            name={`btn${prop}`}
            node={self.props[at]}
            picture={PROP_ITEM[prop]}
            text={NAMES[prop]}
            x={-165 + 110 * at}
            y={FOOT_Y}
            onTap={taps[prop]}
          >
            <Text ref={self.counts[at]} name="count" role="count" color={COLOR.gold} align="right" x={38} y={-18} />
          </PropButton>
        ))}
      </Edge>
      <Column name="layerBuff" node={self.layerBuff} width={330} anchor={[0.5, 0]} gap={2} padding={[0, 8]} />
    </node>
  );
});
