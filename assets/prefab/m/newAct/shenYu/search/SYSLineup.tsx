import { art, Bar, BigPage, Btn, Card, COLOR, Heading, Picture, Plate, Row, Text, view } from '#kit';
import { Help, LinkText, Power } from '#prefab/com/widgets';
import { SEARCH_RULES } from '#s/m/newAct/shenYu/search/kinds';
import { SYSLineup } from '#s/m/newAct/shenYu/search/v/SYSLineup';
import { placeCell, wishCell } from './place';

export default view(
  SYSLineup,
  (self) => (
    <BigPage name="SYSLineup" grows="picture" gap={8}>
      <Picture src="i/com/top/abyss" height={300}>
        <node name="figure" node={self.figure} y={-104} />
        <Plate solid size={[240, 42]} y={112}>
          <Text ref={self.bossName} role="title" fontSize={26} />
        </Plate>
        <Bar ref={self.health} tone="red" size={[360, 24]} y={-118} label={{ ref: self.healthText }} />
        <Btn name="btn_rank" form="s" tone="jade" text="阵营排行" onTap={self.on_rank_clicked} x={240} y={-112} />
        <Help name="btn_help" msgId={SEARCH_RULES.lineup} x={290} y={110} />
      </Picture>
      <Card name="levels" height={138}>
        <node name="now" node={self.now} x={-164}>
          <Text name="lv" role="name" y={40} />
          <LinkText name="name" fontSize={20} width={280} y={-18} />
        </node>
        <sprite name="arrow" node={self.arrow} src={art('arrow')} />
        <node name="next" node={self.next} x={164}>
          <Text name="lv" role="name" y={40} />
          <LinkText name="name" fontSize={20} width={280} y={-18} />
        </node>
        <Text name="top" node={self.top} role="heading" text="已达最高协力" x={164} active={false} />
      </Card>
      <Heading text="协力条件" />
      <Row name="conditions" node={self.conditions} width={640} height={150} justify="center" gap={6}>
        {wishCell}
      </Row>
      <Heading text="出战伙伴" />
      <Row name="places" node={self.places} width={640} height={176} justify="center" gap={6}>
        {placeCell}
      </Row>
      <Row name="foot" height={76} gap={30}>
        <Power ref={self.power} />
        <Btn name="btn_auto" form="l" text="一键布阵" onTap={self.on_auto_clicked} />
      </Row>
      <Text ref={self.damage} role="caption" color={COLOR.text} />
    </BigPage>
  ),
  { defultTitle: '讨伐布阵', dontChangeTitleByBtn: true },
);
