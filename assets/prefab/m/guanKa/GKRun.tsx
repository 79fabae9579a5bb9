/*
 * Builds the prize wheel of the stages: a face with one item cell per slot, a fixed hub, a draw
 * button, and a plate with the remaining draws and the skip option. GKRun supplies the slot count
 * and angle as well as the bindings, so the cells drawn here match the component's arrays. The
 * draw button runs beginRunSend, and both the veil and the close button run close.
 */
import { BlockTouches } from '#engine';
import { art, Check, COLOR, Plate, Ribbon, Rich, RoundBtn, Row, Text, tappable, turning, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { TapVeil } from '#prefab/com/batRst/parts';
import { GKRun, SLOT_DEGREES, SLOTS } from '#s/m/stage/v/GKRun';

/**
 * Distance of the cells from the centre of the face.
 */
const CELL_RADIUS = 196;
/**
 * Shared by the rays, rim, face, hub and button, which stay concentric only while they all use it.
 */
const WHEEL_Y = 50;

/**
 * Slot 0 is at the top and the rest follow clockwise, since sine gives x and cosine gives y. An
 * angle of 0 gives (0, 196), and an angle of 90 degrees gives (196, 0).
 */
function placeOf(slot: number) {
  const angle = (slot * SLOT_DEGREES * Math.PI) / 180;
  return { x: Math.sin(angle) * CELL_RADIUS, y: Math.cos(angle) * CELL_RADIUS };
}

/**
 * The cells are children of ListNode, so they turn with it, while the hub and button are siblings
 * and stay still. guard blocks touches over the panel, so a tap beside a control does not fall
 * through to the veil and close the wheel; it comes before the controls, so they lie above it. The
 * rim needs its zIndex because the face is declared after it.
 */
export default view(GKRun, (self) => (
  <node name="GKRun">
    <TapVeil onTap={self.close} />
    {/* The wheel has no paper of its own, and opens over the stage window. */}
    <sprite name="backdrop" src={art('lacquer-field')} size={[960, 1600]} />
    <node name="panel" node={self.panel}>
      <sprite src={art('rays')} size={[900, 900]} color={COLOR.gold} opacity={150} y={WHEEL_Y} with={[turning(40)]} />
      <sprite name="rim" src="i/m/guanKa/wheel-rim" y={WHEEL_Y} zIndex={1} />
      <node name="guard" size={[620, 860]} y={-20} with={[use(BlockTouches)]} />
      <sprite name="ListNode" node={self.ListNode} src="i/m/guanKa/wheel-face" y={WHEEL_Y}>
        {Array.from({ length: SLOTS }, (_, slot) => (
          <node name={`slot${slot}`} {...placeOf(slot)}>
            <sprite name="s" node={self.selectNode[slot]} src={art('glow')} size={[190, 190]} color="#ffb020" />
            <ItemCell name="NodeProp" ref={self.cells[slot]} side={78} />
            <sprite name="SpriteGain" src={art('seal-claimed')} scale={0.8} />
          </node>
        ))}
      </sprite>
      <sprite name="Pointer" src="i/m/guanKa/wheel-hub" y={WHEEL_Y} />
      {tappable(
        <node name="BeginBtn" size={[160, 160]} y={WHEEL_Y}>
          <Text role="title" text="抽奖" fontSize={52} outline={[COLOR.redInk, 3]} y={4} />
          <Text ref={self.contCount} role="light" fontSize={19} outline={[COLOR.redInk, 2]} y={-40} />
        </node>,
        { onTap: self.beginRunSend },
      )}
      <Ribbon text="闯关转盘" width={420} y={410} />
      <RoundBtn name="closeBtn" kind="close" x={290} y={400} onTap={self.close} />
      <Plate solid size={[520, 170]} y={-360}>
        <Row y={48} gap={2}>
          <Text role="light" fontSize={26} text="剩余抽奖次数：" />
          <Text ref={self.RemainCount} role="count" fontSize={28} color={COLOR.gold} />
        </Row>
        <Rich ref={self.TipsDrawTimes} role="light" fontSize={22} y={4} />
        <Row y={-46} gap={0}>
          <Check name="jumpAni" ref={self.jumpAni} onChange={self.flipSkip} />
          <Text role="light" text="跳过动画" />
        </Row>
      </Plate>
    </node>
  </node>
));
