/*
 * Lays out the rebirth page: a scene with five pillars and a figure, two cards for attributes and
 * skill, a goal line and a task area. The scene is the part marked to grow, and its content is
 * split into a ground pinned to the bottom and a sky pinned to the top, so extra height opens
 * between them and neither is stretched. Task rows and the two kinds of step item are not placed
 * here but handed over as prefabs beside the markup.
 */
import { prefab } from '#engine/markup';
import { art, Badge, BigPage, Card, Column, Picture, Plate, Rich, Row, Stars, Text, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { Rebirt } from '#s/m/xiuXan/v/rebirt/Rebirt';
import { Entry, Hover, Stat } from '../parts';

/** In the order in which they are lit. The fifth stands behind the figure. */
const PILLARS = [
  [-250, -118, 1],
  [250, -118, 1],
  [-150, -70, 0.85],
  [150, -70, 0.85],
];

export default view(
  Rebirt,
  (self) => (
    <BigPage name="Rebirt" gap={8} grows="picture">
      <Picture src="i/m/xiuXan/rebirt/top" height={430}>
        <node name="ground" height={430} pin={{ bottom: 0 }}>
          <sprite src={art('dais')} y={-128} />
          <node name="crown">
            <sprite src="i/m/xiuXan/rebirt/pillar" scaleY={1.5} scaleX={0.85} y={48} />
            <node node={self.zhuAni[4]} y={140} scale={0.85} />
          </node>
          {PILLARS.map(([x, y, scale], index) => (
            <sprite name={`pillar${index}`} src="i/m/xiuXan/rebirt/pillar" x={x} y={y} scale={scale}>
              <node node={self.zhuAni[index]} y={60} />
            </sprite>
          ))}
          <Hover node={self.r_Ani} y={-104} scale={0.95} />
          <node name="clodNd" node={self.clodNd} y={-20} />
          <node name="stepNd" node={self.stepNd} y={-172} />
        </node>
        <node name="sky" height={430} pin={{ top: 0 }}>
          <Text ref={self.rebLb} role="title" fontFamily="serif" fontSize={42} align="left" x={-304} y={174} />
          <Power ref={self.zhanNd} x={-196} y={122} scale={0.68} />
          <Entry name="btnPrp" src="i/m/xiuXan/rebirt/pill" text="转生丹" x={262} y={150} onTap={self.usePills}>
            <node node={self.rdEffectImg} x={28} y={38} scale={0.5} />
            <Badge node={self.rdImg} x={28} y={38} />
          </Entry>
        </node>
      </Picture>
      <Row>
        <Card name="attrs" size={[322, 192]}>
          <Text ref={self.nRebDs} role="heading" fontSize={25} align="left" x={-148} y={68} />
          <Text ref={self.reborn} role="name" fontSize={20} x={12} y={68} />
          <Stars node={self.starNd} lit={0} x={94} y={68} scale={0.8} />
          <Column y={-22} gap={5}>
            <Stat width={296} value={self.hpVal} gain={self.hpAdd} arrow={self.hpUp} />
            <Stat width={296} value={self.attVal} gain={self.attAdd} arrow={self.attUp} />
            <Stat width={296} value={self.defVal} gain={self.defAdd} arrow={self.defUp} />
          </Column>
        </Card>
        <Card name="skill" size={[322, 192]}>
          <node name="skillBlock" node={self.skillBlock}>
            <SkillCell ref={self.skilNd} side={80} x={-106} y={42} />
            <Plate solid size={[196, 40]} x={46} y={60}>
              <Text ref={self.skilLb} role="name" />
            </Plate>
            <Text ref={self.skiGDs} role="number" x={46} y={20} />
            <Text ref={self.skDsTl} role="caption" align="left" x={-146} y={-16} />
            <Rich ref={self.skilDs} fontSize={20} align="left" width={292} x={-146} y={-54} />
          </node>
          <Text ref={self.sklMan} role="heading" />
        </Card>
      </Row>
      <Row name="goal" height={30} gap={0}>
        <Text ref={self.goalLb} role="number" color="#c0281c" fontSize={22} />
        <Text ref={self.goalDs} />
      </Row>
      <node name="tasks" size={[652, 316]}>
        <Column name="contet" node={self.contet} size={[652, 316]} />
        <Card name="nodeNd" node={self.nodeNd} deep height={316} active={false}>
          <sprite src="i/com/tier/8" y={40} scale={1.3} />
          <Text role="heading" fontSize={34} text="已达最大转生等级" y={-84} />
        </Card>
      </node>
    </BigPage>
  ),
  {
    taskRow: prefab('p/m/xiuXan/rebirt/com/TskItm'),
    breakItem: prefab('p/m/xiuXan/rebirt/com/BrkItm'),
    rebirthItem: prefab('p/m/xiuXan/rebirt/com/TrsItm'),
  },
);
