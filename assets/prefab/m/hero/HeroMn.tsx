import { BigPage, Card, place, Row, Scroll, view } from '#kit';
import { HeroMn } from '#s/m/hero/v/HeroMn';
import { HroCIt } from '#s/m/hero/v/HroCIt';
import HeroCard from './com/HroCrd';
import { CARDS } from './parts';

const team = view(HroCIt, (self) => (
  <node name="HroCIt" size={[276, 164]}>
    <sprite name="iTeamName" ref={self.iTeamName} y={63} />
    <Row name="nParent" node={self.nParent} gap={3} y={-18}>
      {HeroCard}
    </Row>
  </node>
));

export default view(
  HeroMn,
  (self) => (
    <node name="HeroMn">
      {[0, 1, 2, 3, 4, 5].map((tab) => (
        <node name={`tab${tab}`} node={self.tabs[tab]} />
      ))}
      <BigPage name="cards" node={self.cards}>
        <Card deep height={CARDS}>
          <Scroll horizontal name="teamList" ref={self.teamList} content={self.teams} size={[636, 160]} gap={10} />
        </Card>
      </BigPage>
      {place(team, { node: self.team, active: false })}
    </node>
  ),
  { BtnStrs: '英雄,升级,进阶,升星,武圣,装备' },
);
