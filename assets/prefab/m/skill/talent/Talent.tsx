import { art, Badge, BigPage, Btn, COLOR, Gap, Heading, Picture, Plate, place, Text, tappable, use, view } from '#kit';
import { Attrs, SkillCell } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { TALENTS_PER_TIER, Talent } from '#s/m/skill/v/pages/Talent';
import { TlnItm } from '#s/m/skill/v/pages/TlnItm';
import { TAB_ROOM } from '../parts';

const TIERS = ['人', '地', '天'];
const STEP = { x: 176, y: 186 };
const tierY = (tier: number) => -166 + tier * STEP.y;
const laneX = (lane: number) => 28 + (lane - 1) * STEP.x;

const item = view(TlnItm, (self) =>
  tappable(
    <node size={[100, 100]}>
      <sprite src={art('glow')} size={[190, 190]} color="#bfe0ff" opacity={120} />
      <SkillCell ref={self.iconNd} side={96} />
      <Plate solid size={[104, 32]} y={-62}>
        <Text name="name" ref={self.nameLb} role="name" fontSize={21} />
      </Plate>
      <sprite name="level" node={self.levelBadge} src={art('tag')} size={[42, 26]} x={30} y={-30}>
        <Text ref={self.level} role="count" fontSize={18} />
      </sprite>
      <Badge node={self.redNd} x={42} y={42} />
    </node>,
    { onTap: self.showTip },
  ),
);

export default view(Talent, (self) => (
  <BigPage name="Talent" grows="picture" gap={10}>
    <Gap size={TAB_ROOM} />
    <Picture src="i/m/skill/talent/top" height={716}>
      {[0, 1, 2].map((lane) => (
        <sprite
          src={art('white')}
          color={COLOR.gold}
          opacity={130}
          size={[3, 2 * STEP.y]}
          x={laneX(lane)}
          y={tierY(1)}
        />
      ))}
      {TIERS.map((sign, tier) => (
        <node name={`tier${tier}`} y={tierY(tier)}>
          <sprite src={art('white')} color={COLOR.gold} opacity={130} size={[480, 3]} x={-36} />
          <sprite src={art(`medal-${['teal', 'amber', 'red'][tier]}`)} x={-268}>
            <Text role="title" fontSize={38} text={sign} />
          </sprite>
          {[0, 1, 2].map((lane) => {
            const index = tier * TALENTS_PER_TIER + lane;
            return place(item, {
              name: `talent${index}`,
              x: laneX(lane),
              with: [use(TlnItm, { ref: self.items[index] })],
            });
          })}
          <Text
            name="gate"
            ref={self.gates[tier]}
            role="light"
            fontSize={21}
            outline={[COLOR.lacquerInk, 3.5]}
            x={laneX(1)}
            y={-102}
          />
        </node>
      ))}
      <sprite src="i/m/role/role/band" size={[460, 54]} y={310} />
      <Text name="level" ref={self.level} role="title" fontFamily="serif" fontSize={32} y={310} />
      <Power ref={self.power} y={-306} />
    </Picture>
    <Heading text="天赋加成" />
    <Attrs ref={self.attrs} />
    <Btn name="recommend" form="l" text="提升天赋" onTap={self.recommend} />
  </BigPage>
));
