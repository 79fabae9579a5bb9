/*
 * Lays out the battle screen in layers: a background that takes touches, the map, the fighters'
 * node, and above them the plates and exit buttons. The SceneBattle component holds these nodes
 * and chooses among overlapping groups, such as the round display and the two forms of names, by
 * way of their bindings.
 */
import { BlockTouches } from '#engine';
import { art, Bar, Btn, Plate, Text, use, view } from '#kit';
import { SceneBattle } from '#m/battle/SceneBattle';
import { autoWiget } from '#m/cmp/autoWiget';

/**
 * Builds a mirrored pair of name plates and labels at -x and x, each label 20 narrower than its
 * plate. For (215, 270) the right plate runs from 80 to 350, leaving 160 in the middle for the
 * versus text; for (264, 172) it runs from 178 to 350, so the outer edge is the same and the
 * middle is wider.
 */
const names = (x: number, width: number) => [
  <Plate x={-x} size={[width, 40]} />,
  <Plate x={x} size={[width, 40]} />,
  <Text name="LabelLeft" role="light" color="#ffb0a0" x={-x} size={[width - 20, 32]} />,
  <Text name="LabelRight" role="light" color="#a8f0d0" x={x} size={[width - 20, 32]} />,
];

/**
 * A function rather than a shared element, so each side gets its own label.
 */
const immunity = () => <Text role="title" text="免" fontSize={30} />;

/**
 * BlockTouches on the full-screen background keeps taps from reaching what lies beneath. The
 * immunity marks at 140 are 60 wide and end at 170, just short of the narrower name plates that
 * begin at 178. The slExit and BtnZsExit buttons share one place, so they overlap if both are
 * active.
 */
export default view(SceneBattle, (self) => (
  <node name="Battle" pin="screen">
    <node name="background" node={self.background} pin="screen" with={[use(BlockTouches)]} />
    <sprite name="map" ref={self.map} color="#d2d2dc" />
    <node name="battle" node={self.battle} zIndex={1} />
    <node name="plates" y={425} zIndex={2} with={[use(autoWiget, { align: 8, notch: true })]}>
      <node name="NodeRound" node={self.NodeRound}>
        <Plate size={[200, 44]} />
        <Text ref={self.roundText} role="title" fontSize={30} />
        <sprite name="NodeB1" src={art('medal-red')} size={[52, 52]} x={-140} />
        <sprite name="NodeB2" src={art('medal-teal')} size={[52, 52]} x={140} />
        <node name="zszzBuffL" node={self.zszzBuffL} size={[60, 60]} x={-140}>
          {immunity()}
        </node>
        <node name="zszzBuffR" node={self.zszzBuffR} size={[60, 60]} x={140}>
          {immunity()}
        </node>
      </node>
      <node name="vsName" node={self.vsName} y={-60}>
        {names(215, 270)}
        <Text role="title" text="对决" fontSize={48} />
      </node>
      {/* Beside the marks of immunity: any lower, it would cover the opponent. */}
      <node name="vsTTName" node={self.vsTTName}>
        {names(264, 172)}
        <Bar name="TT_ProLeft" ref={self.TT_ProLeft} tone="red" size={[270, 20]} x={-215} y={-38} label={{}} />
        <Bar name="TT_ProRight" ref={self.TT_ProRight} size={[270, 20]} x={215} y={-38} label={{}} />
      </node>
    </node>
    <node name="exits" size={[720, 0]} pin={{ bottom: 345 }} zIndex={2}>
      <Btn name="slExit" node={self.slExit} text="退出预览" x={-250} />
      <Text name="slTips" node={self.slTips} role="light" text="战斗预览中" x={-250} y={52} />
      <Btn name="BtnZsExit" node={self.BtnZsExit} text="退出回放" x={-250} />
    </node>
  </node>
));
