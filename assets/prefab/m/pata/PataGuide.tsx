/*
 * Lays out a small tower fight for `PataGuide`: a world with two towers and the player, an
 * experience bar with a skip button, and a hidden panel for the result. Rooms, fighters and the
 * talk bubble are views with scripts of their own, which `use` hands to `PataGuide` by ref. A red
 * room, a red-numbered fighter and a roof lie hidden outside the world, ready for the script.
 */
import { BlockTouches } from '#engine';
import { art, Bar, Btn, Card, Plate, place, Ribbon, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Edge } from '#prefab/m/main/parts';
import { PataAia } from '#s/m/pata/v/PataAia';
import { PataBox } from '#s/m/pata/v/PataBox';
import { PataGuide } from '#s/m/pata/v/PataGuide';
import { PataTalk } from '#s/m/pata/v/PataTalk';

/**
 * Distance of each tower from the middle: the left one stands at the negative value, `ndRightBoxs`
 * at the positive.
 */
const TOWER_X = 180;
/**
 * Base for the heights in the world. The left room is centred 256, one room's height, above it.
 */
const GROUND_Y = -500;

/**
 * Makes a room in the colour of `frame`. `ndPos` lies 36 above the lower edge, since half of 256
 * is 128.
 */
const room = (frame: string) =>
  view(PataBox, (self) => (
    <sprite name="room" src={`i/m/pata/room-${frame}`} size={[300, 256]}>
      <node name="ndPos" node={self.ndPos} y={-92} />
    </sprite>
  ));

/**
 * `color` is that of the hit points. `holder` is empty and comes before the plate, so what is put
 * into it stays behind the number.
 */
const fighter = (color: string) =>
  view(PataAia, (self) => (
    <node name="fighter">
      <node node={self.holder} />
      <Plate name="sprHp" solid size={[84, 42]} y={170}>
        <Text name="hp" ref={self.lblHp} role="count" fontSize={30} color={color} />
      </Plate>
    </node>
  ));

/**
 * The bubble has no size and the label no text here; both are bound for `PataTalk`.
 */
const talk = view(PataTalk, (self) => (
  <node name="PataTalk">
    <Card node={self.bubble} />
    <Text ref={self.label} fontSize={23} />
  </node>
));

/**
 * The roof's 152 is the same step as between the left room and its eaves, 408 - 256, so change
 * them together. In the result panel both ribbons share one place and neither is hidden here, so
 * one must be switched off before the panel shows. The veil and the button both call `finish`, so
 * a tap beside the button ends it too.
 */
export default view(PataGuide, (self) => (
  <node name="PataGuide">
    <sprite name="SprBg" src="i/com/prev/bg_dl" size={[960, 1600]} with={[use(BlockTouches)]} />
    <node name="world" node={self.world}>
      <sprite src="i/com/g/bg_yun" size={[460, 240]} x={-TOWER_X} y={GROUND_Y + 110} />
      {place(room('teal'), {
        name: 'boxDragonHead',
        x: -TOWER_X,
        y: GROUND_Y + 256,
        with: [use(PataBox, { ref: self.boxDragonHead })],
      })}
      <sprite src="i/m/fuBen/tower/eaves-teal" x={-TOWER_X} y={GROUND_Y + 408} />
      <node name="ndRightBoxs" node={self.ndRightBoxs} x={TOWER_X} y={GROUND_Y} />
      {place(fighter('#7dff8a'), {
        name: 'player',
        with: [use(PataAia, { ref: self.aiaPlayer })],
        children: <node node={self.effect} />,
      })}
      <node node={self.ndShouZhiDianJi}>
        <sprite src="i/m/guide/hand" />
      </node>
      <node name="ndTalkPanel" node={self.ndTalkPanel} />
    </node>
    {place(room('red'), { node: self.boxDragonBody, active: false })}
    {place(fighter('#ff8a70'), { node: self.monsterTemplate, active: false })}
    <sprite node={self.roof} src="i/m/fuBen/tower/eaves-purple" y={152} active={false} />
    <Edge side="top">
      <Bar
        ref={self.barElfExp}
        tone="blue"
        size={[280, 30]}
        progress={0}
        x={-190}
        y={590}
        label={{ text: '精灵灵力' }}
      />
      <node node={self.expEffect} x={-190} y={590} />
      <Btn name="skip" node={self.ndSkipButton} text="跳过" tone="paper" form="s" x={-270} y={472} onTap={self.skip} />
    </Edge>
    <node name="ndSettlePanel" node={self.ndSettlePanel} active={false}>
      <Veil with={[use(Tap, { handler: self.finish })]} />
      <sprite src={art('rays')} color="#ffd877" size={[460, 460]} y={40} />
      <Ribbon node={self.ndWinAnim} text="解救成功" y={300} />
      <Ribbon node={self.ndFalAnim} tone="teal" text="挑战失败" y={300} />
      <node node={self.ndSettleElfAia} y={20} scale={1.6} />
      {place(talk, { x: 190, y: 160, with: [use(PataTalk, { ref: self.thanks })] })}
      <Btn name="btnSettleConfirm" form="l" y={-240} label={{ ref: self.confirmText }} onTap={self.finish} />
    </node>
  </node>
));
