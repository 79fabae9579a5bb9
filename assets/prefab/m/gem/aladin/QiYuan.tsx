/*
 * Lets the player make a wish to the lamp: six blessings stand in a ring around the spirit, with
 * the wish button below. Once a blessing runs, the Bt_2 plate with its countdown can take the
 * button's place. Closing goes through the round button, as the veil has no handler here.
 */
import { art, Btn, Check, COLOR, Picture, Plate, RoundBtn, Text, TitlePlate, tappable, Veil, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { QiYuan } from '#s/m/gem/v/QiYuan';

/**
 * Half-width, half-height and centre height of the ellipse the blessings stand on.
 */
const RING = { x: 250, y: 270, middle: 90 };

export default view(QiYuan, (self) => (
  <node>
    <Veil />
    <Picture src="i/m/gem/aladin/night" size={[660, 940]}>
      <sprite src={art('glow')} size={[520, 520]} color="#b79cff" opacity={150} y={RING.middle} />
      <sprite name="DS" src="i/m/gem/aladin/spirit" x={-20} y={RING.middle + 70} />
      <node name="Deng" node={self.Deng} y={RING.middle - 90} />
      <sprite name="lamp" node={self.lamp} src="i/m/gem/aladin/lamp" size={[200, 200]} x={24} y={RING.middle - 90} />
      {[1, 2, 3, 4, 5, 6].map((id) => {
        // Ids start at 1 and are 60 degrees apart, so id 1 has angle 0 and id 4 half a turn.
        const angle = ((id - 1) * Math.PI) / 3;
        // Sine for x and cosine for y put angle 0 at the top and run clockwise: id 1 lands at (0,
        // 360), id 2 at about (217, 225) and id 4 at (0, -180).
        const at = { x: RING.x * Math.sin(angle), y: RING.middle + RING.y * Math.cos(angle) };
        // The id picks the name and the picture, but the array slot is id - 1. Only the outer node
        // is handed to self, so the children can be told apart by their names, and the two
        // selection marks start hidden.
        return tappable(
          <node name={`wish${id}`} node={self.BS_atrL[id - 1]} size={[104, 104]} {...at}>
            <node name="ani" y={-56} />
            <sprite name="SpriteSel1" src={art('glow')} size={[220, 220]} color="#ffe060" active={false} />
            <sprite name="SpriteIcon" src={`i/m/gem/aladin/${id}`} size={[96, 96]} />
            <sprite name="selet" src={art('cell-chosen')} size={[104, 104]} active={false} />
          </node>,
        );
      })}
      <node name="Bt_1" node={self.Bt_1} y={-282}>
        <Plate size={[440, 40]}>
          <Text role="light" text="向灯神许愿，随机获得一种限时祝福" />
        </Plate>
      </node>
      <Btn name="Bt_XY" node={self.Bt_XY} form="l" text="祈愿" onTap={self.wish} y={-370} />
      <Plate name="Bt_2" node={self.Bt_2} solid size={[300, 130]} y={-350} x={0} active={false}>
        <sprite name="SpriteBuff" y={24} />
        <Countdown ref={self.Time} role="light" color="#46ff69" fontSize={24} prefix="剩余 " y={-32} />
      </Plate>
      <Plate size={[160, 48]} x={236} y={-432}>
        <Check name="skTog" ref={self.skTog} text="跳过动画" color={COLOR.light} onChange={self.flipSkip} />
      </Plate>
    </Picture>
    <TitlePlate text="神灯祈愿" y={474} />
    <RoundBtn kind="close" name="Bt_B" onTap={self.colse} x={316} y={460} />
    <node name="flash" node={self.flash} y={RING.middle} scale={1.3} />
  </node>
));
