/*
 * Lays out a home page that serves both a bound pair and a single player. Parts that depend on
 * this state are collected in two arrays on the component, bound and single, so each group can be
 * switched in one pass, while the task button belongs to neither. Every button only forwards to a
 * method of the component, and the silhouette, the wall button and the seek button all lead to the
 * same showWall.
 */
import { art, BIG, BigPage, Btn, Card, COLOR, Picture, Plate, pulsing, Row, Text, tappable, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { Feed } from '#prefab/m/marry/com/pieces';
import { Dot } from '#prefab/m/redDot/RedDot';
import { MarryBadge } from '#s/m/marry/ids';
import { Marry } from '#s/m/marry/v/home/Marry';

/**
 * Horizontal centres of the two figures; the position in this array is also the index into actors,
 * names and realms.
 */
const SEATS = [-150, 150];

/**
 * The numbers in bound are slots, not the drawing order: 0 to 8 are spread over the page and 9 is
 * the second nameplate, so a new part needs the next free number. For seat 0 the expression seat
 * && {...} yields 0, and spreading 0 adds nothing, so the first nameplate stays out of the group.
 * The silhouette stands at SEATS[1], in the place of the second figure.
 */
export default view(Marry, (self) => (
  <BigPage name="Marry" grows="picture">
    <Picture src="i/m/marry/home" size={[BIG.width, 620]}>
      {SEATS.map((x, seat) => (
        <node name={`seat${seat}`} x={x}>
          <sprite src={art('dais')} scale={0.62} y={-116} />
          <node name="actor" node={self.actors[seat]} y={-110} scale={1.15} />
          <Plate solid {...(seat && { node: self.bound[9] })} size={[250, 40]} y={-170}>
            <Text name="nick" ref={self.names[seat]} role="light" size={[230, 30]} />
          </Plate>
          <Text name="realm" ref={self.realms[seat]} role="name" fontSize={20} outline={['#fff8e0', 2.4]} y={-206} />
        </node>
      ))}
      {tappable(
        <sprite
          name="silhouette"
          node={self.single[0]}
          ref={self.silhouette}
          x={SEATS[1]}
          anchor={[0.5, 0]}
          y={-130}
        />,
        { onTap: self.showWall },
      )}
      <sprite name="heart" src="i/m/marry/heart" size={[64, 64]} y={-20} with={[pulsing()]} />
      <Plate solid name="dates" node={self.bound[0]} size={[540, 44]} pin={{ top: 16 }}>
        <Text name="anniversary" ref={self.anniversary} role="light" align="left" x={-252} />
        <Text name="days" ref={self.days} role="light" color={COLOR.gold} align="right" x={252} />
      </Plate>
      <Text
        name="online"
        node={self.bound[1]}
        ref={self.online}
        role="light"
        fontSize={19}
        x={SEATS[1] + 96}
        y={-206}
      />
      <Power node={self.bound[2]} ref={self.power} pin={{ bottom: 16 }} />
    </Picture>
    <Row name="ways" gap={8} height={48}>
      <Btn name="wall" node={self.bound[3]} form="s" tone="paper" text="仙缘墙" onTap={self.showWall} />
      <Btn name="chat" node={self.bound[6]} form="s" tone="jade" text="蜜语" onTap={self.chat} />
      <Btn name="tasks" form="s" tone="jade" text="任务" onTap={self.showTasks}>
        <Dot id={MarryBadge.Marry_Tasks} x={52} y={18} />
      </Btn>
      <Btn name="rewards" node={self.bound[7]} form="s" tone="jade" text="等级奖励" onTap={self.showRewards}>
        <Dot id={MarryBadge.Marry_IntimacyReward} x={52} y={18} />
      </Btn>
      <Btn name="dissolve" node={self.bound[8]} form="s" tone="paper" text="斩断仙缘" onTap={self.dissolve} />
    </Row>
    <Attrs node={self.bound[4]} ref={self.attrs} />
    <Feed node={self.bound[5]} ref={self.feed} up="提升亲密" />
    <Card name="single" node={self.single[1]} size={[BIG.width, 308]}>
      <Btn name="seek" node={self.btnSeek} form="l" text="寻觅仙缘" onTap={self.showWall} />
    </Card>
  </BigPage>
));
