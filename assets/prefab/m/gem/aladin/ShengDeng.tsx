/*
 * Builds the lamp's page: the lamp with its sockets in the upper picture, one of two detail panels
 * beneath, and the activate and wish buttons at the bottom. Tapping the lamp calls chooseLamp,
 * while raising a stone and the wish have buttons of their own. AlaPan runs all of this, and
 * ShengDeng is a thin outer view that merely holds the page.
 */
import { art, Badge, BigPage, Btn, Picture, Plate, Rich, Row, Text, tappable, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { LAMP_SOCKETS } from '#s/m/gem/ids';
import { AlaPan } from '#s/m/gem/v/AlaPan';
import { ShengDeng } from '#s/m/gem/v/ShengDeng';
import { RId } from '#s/m/redDot/RId';
import { SkillLine } from '../parts';

/** The sockets stand in an arch over the lamp. */
const SOCKETS = [
  [-246, -90],
  [-180, 84],
  [0, 160],
  [180, 84],
  [246, -90],
];
/**
 * Both panels take the same size, so swapping one for the other leaves the layout unmoved.
 */
const PANEL = { size: [652, 280] } as const;

/**
 * Each socket uses two numbers: index picks the slot and the coordinates, while pos from
 * LAMP_SOCKETS goes into the node's name and the red dot's id, RId.Gem_Base + pos. SOCKETS needs a
 * point for each entry of LAMP_SOCKETS, since reading [0] of a missing one throws. The lamp panel
 * shows first and the stone panel starts inactive. In the stone panel, WMJ holds the cost and the
 * upgrade button, and YMJ the notice for the highest level, so they stand for opposite states.
 */
const page = view(AlaPan, (self) => (
  <BigPage name="AlaPan" grows="picture">
    <Picture src="i/m/gem/aladin/top" height={590}>
      <sprite src={art('rays')} size={[460, 460]} color="#ffe9a0" opacity={170} y={-70} />
      <sprite src={art('dais')} y={-196} scale={0.85} />
      {tappable(<sprite name="lamp" src="i/m/gem/aladin/lamp" y={-80} />, { onTap: self.chooseLamp })}
      {LAMP_SOCKETS.map((pos, index) =>
        tappable(
          <node
            name={`socket${pos}`}
            node={self.slots[index]}
            size={[104, 104]}
            x={SOCKETS[index][0]}
            y={SOCKETS[index][1]}
          >
            <sprite name="CirSel" src={art('glow')} size={[210, 210]} color="#ffe060" active={false} />
            <sprite name="ground" src={art('medal-purple')} size={[104, 104]} />
            <sprite name="SpriteAdd" src={art('round-plus')} />
            <sprite name="SpriteIcon" size={[66, 66]} />
            <Text name="LabelLv" role="count" fontSize={24} x={32} y={-34} />
            <Dot id={RId.Gem_Base + pos} x={35} y={35} />
          </node>,
        ),
      )}
      <Power ref={self.power} pin={{ top: 14 }} />
    </Picture>
    <Plate name="lampPanel" node={self.lampPanel} solid {...PANEL}>
      <Text role="title" fontSize={30} text="阿拉丁神灯" y={104} />
      <Rich ref={self.LabelPry1} role="light" fontSize={23} y={52} />
      <SkillLine self={self} y={-34} />
      <Text role="light" fontSize={18} opacity={180} text="点击孔位镶嵌原石，可提升神灯的属性与技能" y={-112} />
    </Plate>
    <Plate name="stonePanel" node={self.stonePanel} solid {...PANEL} active={false}>
      <sprite ref={self.stoneIcon} size={[80, 80]} x={-256} y={68} />
      <Rich ref={self.stoneName} role="light" fontSize={26} align="left" x={-196} y={102} />
      <Rich ref={self.effects} role="light" lineHeight={32} align="left" x={-196} y={42} />
      <Text ref={self.nextEffects} role="light" color="#9fc7c0" lineHeight={32} align="left" x={-296} y={-66} />
      <node name="WMJ" node={self.WMJ} x={206} y={-60}>
        <Row y={36} height={36} gap={4}>
          <sprite ref={self.costIcon} size={[34, 34]} />
          <Text name="cost" ref={self.cost} role="count" fontSize={23} />
        </Row>
        <Btn name="btnUp" node={self.btnUp} text="镶嵌" onTap={self.raiseStone} y={-22}>
          <Badge name="img_hongdian" x={78} y={24} />
        </Btn>
      </node>
      <Text name="YMJ" node={self.YMJ} role="title" fontSize={36} text="已满级" y={-66} />
    </Plate>
    <Row height={96}>
      <Btn name="NdJH" node={self.NdJH} form="l" text="激活神灯" onTap={self.activate}>
        <Dot id={RId.ShenDeng_Act} x={104} y={28} />
      </Btn>
      <Btn name="btnWish" node={self.btnWish} form="l" tone="jade" text="神灯祈愿" onTap={self.openWish}>
        <Dot id={RId.ShengDeng_XY} x={104} y={28} />
      </Btn>
    </Row>
  </BigPage>
));

/**
 * The page element goes in as a child, and the wrapper gets its caption through BtnStrs.
 */
export default view(ShengDeng, () => <node name="ShengDeng">{page}</node>, { BtnStrs: '神灯' });
