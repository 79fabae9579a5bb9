import { BigPage, Card, Plate, place, Rich, Row, Scroll, Text, use, view } from '#kit';
import { StageBtn } from '#prefab/com/skinParts';
import Skill from '#prefab/m/fairy/com/FSkItm';
import { PRahi } from '#s/m/player/info/v/aliens/PRahi';
import { PRahLI } from '#s/m/player/info/v/aliens/PRahLI';
import Alien from '../com/PRahIt';
import NamePlate from '../com/PRahLI';
import { PartnerStage, TabRoom } from '../com/pageParts';

export default view(PRahi, (self) => (
  <BigPage name="PRahi" grows="picture" gap={8}>
    <TabRoom />
    <Scroll name="aliens" horizontal content={self.bstLay} size={[652, 140]} ground={<Card deep />} inset={8}>
      {Alien}
    </Scroll>
    <PartnerStage self={self} src="i/m/grade/top_spring" height={640}>
      {place(NamePlate, { x: 244, y: 110, with: [use(PRahLI, { ref: self.chpNod })] })}
      <Plate solid size={[124, 34]} x={244} y={-10}>
        <Text name="chpAct" ref={self.chpAct} role="light" />
      </Plate>
      <StageBtn
        name="hsBtn"
        node={self.hsBtn}
        src="i/m/role/ghost/transform"
        text="幻兽"
        x={-256}
        y={160}
        onTap={self.showIllusion}
      />
    </PartnerStage>
    <Row name="Cnt" node={self.Cnt}>
      <Card name="skill" size={[322, 140]}>
        {place(Skill, { x: -102 })}
        <Text name="name" role="name" align="left" x={-46} y={28} />
        <Rich name="line" fontSize={19} align="left" width={196} anchor={[0, 1]} x={-46} y={6} />
      </Card>
    </Row>
  </BigPage>
));
