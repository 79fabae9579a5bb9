import { BIG, BigPage, Btn, Card, Column, Heading, Plate, Row, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { StripOf } from '#prefab/m/boss/com/strip';
import { TimChl } from '#s/m/newAct/timChl/v/TimChl';
import floor from './com/TCFlRd';

const mark = { role: 'heading', fontSize: 24, x: 250, y: 118, active: false } as const;

export default view(
  TimChl,
  (self) => (
    <BigPage name="TimChl" grows="head">
      <ActivityHead rules counts="seconds" ref={self.head} src="i/m/newAct/timChl/tower" height={430}>
        <node name="grand" node={self.n_BigRewardAnim} y={-90} scale={1.15} />
        <Column name="prize" gap={8} x={236} y={10}>
          <ItemCell name="grandItem" node={self.n_BigRewardItem} side={92} />
          <Text name="grandName" ref={self.l_BigRewardName} role="light" size={[170, 30]} />
        </Column>
        <sprite name="rarity" ref={self.n_SSR} x={-236} y={60} active={false} />
        <Plate name="left" size={[330, 46]} y={-182}>
          <Row gap={6}>
            <Text name="Label1" node={self.untilPrize} role="light" text="距终极大奖还有" />
            <Text name="floorsLeft" ref={self.l_limitFloor} role="title" fontSize={28} />
          </Row>
        </Plate>
      </ActivityHead>
      <StripOf name="floors" ref={self.n_List} render={self.renderFloor} item={floor} itemSize={[108, 142]} />
      <Card name="floor" size={[BIG.width, 380]}>
        <Heading text="本层奖励" y={152} />
        <Text name="next" node={self.n_curr} text="待挑战" {...mark} />
        <Text name="passed" node={self.n_passed} text="已通过" {...mark} />
        <Text name="further" node={self.n_further} text="未解锁" {...mark} />
        <ItemRow name="drops" node={self.n_Drops} side={98} gap={20} y={64} />
        <Row name="power" gap={10} height={40} y={-34}>
          <Plate size={[270, 42]}>
            <Text text="推荐战力" role="light" x={-72} />
            <Text name="asked" ref={self.l_fv} role="count" fontSize={24} x={56} />
          </Plate>
          <Plate size={[270, 42]}>
            <Text text="我的战力" role="light" x={-72} />
            <Text name="own" ref={self.l_selfFV} role="count" fontSize={24} x={56} />
          </Plate>
        </Row>
        <Btn name="fight" node={self.btnFight} form="l" text="挑战" y={-122} onTap={self.fight}>
          <node name="ani" node={self.shine} />
        </Btn>
      </Card>
    </BigPage>
  ),
  { BtnStrs: '新服挑战' },
);
