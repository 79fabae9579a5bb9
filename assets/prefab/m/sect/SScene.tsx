/*
 * Draws the sect's home scene: sky, drifting pieces and seven tappable buildings, with the sect
 * name and the way back pinned to the screen. `House` builds each building from a picture, a
 * caption and a side length. The building nodes go to the class through `self`.
 */
import { BlockTouches } from '#engine';
import type { NodeProps } from '#engine/markup';
import { art, Ribbon, RoundBtn, Text, TitlePlate, tappable, use, view } from '#kit';
import { SScene } from '#s/m/sect/scene/v/SScene';

/**
 * Makes one building whose parts scale with `side`. At the default 240 the tap box is 204 square
 * and the plate sits at y -86.4; at 340 they become 289 and -122.4.
 */
function House({
  src,
  text,
  side = 240,
  children,
  ...props
}: NodeProps & { src: string; text: string; side?: number }) {
  // The caller's props come after `size`, so a passed size would replace the computed one.
  // Children go between icon and plate, which keeps the caption in front of a statue or beast. No
  // tap handler is given here.
  return tappable(
    <node size={[side * 0.85, side * 0.85]} {...props}>
      <sprite name="icon" src={`i/m/sect/${src}`} size={[side, side]} />
      {children}
      <TitlePlate name="plate" size={[164, 46]} y={-side * 0.36} text={text} label={{ fontSize: 27 }} />
    </node>,
  );
}

/**
 * The ground comes first so that everything else draws over it. The back button and its caption
 * both call `colse`, so a tap on either one leaves.
 */
export default view(SScene, (self) => (
  <node name="SScene">
    <node name="ground" pin="screen" with={[use(BlockTouches)]}>
      <sprite name="sky" src="i/m/sect/home" size={[960, 1706]} />
    </node>
    <sprite name="n_Cloud1" node={self.clouds[0]} src="i/m/sect/cloud" x={-240} y={330} />
    <sprite name="n_Cloud2" node={self.clouds[1]} src="i/m/sect/cloud" x={260} y={-400} scale={1.3} />
    <House name="b_XD" node={self.b_XD} src="house_hall" text="仙宗大殿" side={340} y={390} />
    <House name="b_JZ" node={self.b_JZ} src="house_family" text="家族" x={-230} y={150} />
    <House name="b_XF" node={self.b_XF} src="house_skills" text="仙宗功法" x={230} y={150} />
    <House name="b_DX" node={self.b_DX} src="house_altar" text="宗主雕像" y={-40}>
      <node name="statue" node={self.d_DX} y={-42} />
      <node name="title" node={self.d_Title} y={130} scale={0.8} />
    </House>
    <House name="b_ZZ" node={self.b_ZZ} src="montan/peak_2" text="仙山守护" x={-230} y={-220} />
    <House name="b_SS" node={self.b_SS} src="house_altar" text="护宗神兽" x={230} y={-220}>
      <node name="beast" node={self.n_SSXX} y={-42} scale={0.7} />
    </House>
    <House name="b_MC" node={self.b_MC} src="house_park" text="灵兽园" y={-410} />
    <sprite name="n_Bird1" node={self.birds[0]} src={art('crane-up')} scale={0.6} x={-300} y={520} />
    <sprite name="n_Bird2" node={self.birds[1]} src={art('crane-down')} scale={0.45} x={-480} y={420} />
    <node name="edges" pin="screen">
      <Ribbon pin={{ top: 24 }} label={{ ref: self.sectName }} />
      <node size={[100, 112]} pin={{ left: 0, bottom: 8 }}>
        <RoundBtn kind="back" name="b_close" node={self.b_close} onTap={self.colse} y={14} />
        {tappable(<Text role="count" fontSize={22} text="返回" y={-36} />, { onTap: self.colse })}
      </node>
    </node>
  </node>
));
