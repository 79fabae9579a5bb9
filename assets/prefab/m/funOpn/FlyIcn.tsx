/*
 * Announces a newly opened feature with its icon before turning rays, under a ribbon, and hands a
 * tap on the veil to self.fly. Both clips go to one Animation on the anim node, while the icon
 * stands outside it and can move on its own.
 */
import { Animation } from '#engine';
import { clip } from '#engine/markup';
import { art, CloseHint, Ribbon, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { FlyIcn } from '#s/m/funOpn/FlyIcn';

/**
 * Keeps the rays, the glow, the effect and the icon on one centre.
 */
const ICON_Y = 130;

/**
 * Clips find their targets by node name below anim, so this key must match the ribbon's name. The
 * ribbon unfolds from zero width, with a slight overshoot from backOut.
 */
const appear = clip({
  name: 'qidong',
  nodes: {
    ribbon: {
      scaleX: [
        [0, 0],
        [0.35, 1, 'backOut'],
      ],
    },
  },
});
/**
 * The angle ends at -360, which looks the same as 0, so the loop shows no jump.
 */
const shine = clip({
  name: 'xunhuan',
  wrapMode: 'loop',
  nodes: {
    rays: {
      angle: [
        [0, 0],
        [16, -360],
      ],
    },
  },
});

export default view(FlyIcn, (self) => (
  // It waits for a tap, so what goes by itself comes in front.
  <node name="FlyIcn" zIndex={-1}>
    <Veil name="bgNode" node={self.bgNode} with={[use(Tap, { handler: self.fly })]} />
    <node name="anim" with={[use(Animation, { ref: self.anim, clips: [appear, shine] })]}>
      <sprite name="rays" src={art('rays')} color="#ffd877" size={[560, 560]} y={ICON_Y} />
      <sprite name="glow" src={art('glow')} color="#ffe9a8" size={[420, 420]} y={ICON_Y} />
      <Ribbon name="ribbon" text="新功能开启" size={[420, 72]} y={290} />
      <CloseHint name="tTips" node={self.tTips} text="点击任意位置继续" width={240} active={false} />
    </node>
    <node name="aniNd" node={self.aniNd} y={ICON_Y} scale={2} />
    <node name="iconNd" node={self.iconNd} y={ICON_Y}>
      <sprite name="iconSp" ref={self.iconSp} />
    </node>
  </node>
));
