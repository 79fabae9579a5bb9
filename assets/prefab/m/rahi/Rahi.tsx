import { art, Bar, BigPage, Btn, Card, Plate, place, Rich, RoundBtn, Row, Scroll, Text, tappable, view } from '#kit';
import { ExpItems } from '#prefab/com/expStrip';
import { Edge, StageBtn, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import SkillCell from '#prefab/m/fairy/com/FSkItm';
import { AtTop } from '#prefab/m/grade/marks';
import { Rahi } from '#s/m/rahi/v/Rahi';
import BeastCell from './com/RahItm';
import { NamePlate, Tag, Vista } from './parts';

const STAGE = 490;

export default view(Rahi, (self) => (
  <BigPage name="Rahi" grows="picture" gap={8}>
    <Card deep height={136}>
      <Scroll horizontal ref={self.scroll} content={self.nRahiList} size={[620, 128]} gap={16}>
        {BeastCell}
      </Scroll>
    </Card>
    <Vista mood="desert" height={STAGE}>
      <Stand y={-130}>
        <node name="nAvatar" node={self.nAvatar} scale={1.45} />
        <node name="nEffect" node={self.nEffect} y={40} scale={3} />
      </Stand>
      <Edge side="top" height={STAGE}>
        <NamePlate ref={self.tName} y={210}>
          <Text name="tLevel" ref={self.tLevel} role="count" fontSize={23} />
        </NamePlate>
        <sprite name="iState" ref={self.iState} y={164} />
        <Plate solid size={[150, 64]} x={-238} y={202}>
          <Text role="light" fontSize={18} text="异兽总战力" y={14} />
          <Text name="tTotalFV" ref={self.tTotalFV} role="count" color="#ffd877" y={-13} />
        </Plate>
        <RoundBtn kind="help" x={286} y={208} onTap={self.onHelp} />
      </Edge>
      <Edge side="bottom" height={STAGE}>
        {tappable(
          <node name="bSwitch" size={[92, 100]} x={-262} y={-176}>
            <sprite src={art('medal-teal')} size={[80, 80]} y={10} />
            <sprite ref={self.iOther} y={12} />
            <Plate solid size={[80, 32]} y={-36} />
            <sprite ref={self.iState1} y={-36} />
            <Tag name="icon" node={self.nAttached} text="附体" x={22} y={44} />
          </node>,
          { onTap: self.onSwitch },
        )}
        <StageBtn name="bFight" src="i/m/rahi/btn_fight" text="出战" x={262} y={-176} onTap={self.onFight}>
          <Tag name="nFighting" node={self.nFighting} text="出战中" y={48} />
        </StageBtn>
        <Power ref={self.nZhanli} y={-208} />
      </Edge>
    </Vista>
    <Row name="nSkills" node={self.nSkills} height={120} gap={8}>
      <Card deep size={[322, 120]}>
        {place(SkillCell, { x: -100 })}
        <Text name="name" role="heading" align="left" x={-44} y={20} />
        <Rich name="line" align="left" fontSize={20} x={-44} y={-20} />
        <Tag name="now" text="当前形态" x={112} y={44} />
      </Card>
    </Row>
    <Card height={228}>
      <node name="nActive" node={self.nActive}>
        <node name="nMPState" node={self.nMPState} x={-220} />
        <Rich ref={self.rPlate} x={86} y={48} fontSize={24} />
        <Btn name="bActive" node={self.bActive} form="l" text="激活" x={86} y={-34} onTap={self.onActive} />
      </node>
      <node name="nNormal" node={self.nNormal}>
        <Bar ref={self.pgExp} width={600} y={80} label={{ ref: self.tExp }} />
        <ExpItems ref={self.nExpItems} x={-116} y={-22} />
        <Btn name="bUse" node={self.bUse} tone="jade" text="使用" x={208} y={16} onTap={self.onUse} />
        <Btn name="bOKUse" node={self.bOKUse} text="一键使用" x={208} y={-58} onTap={self.onOKUse} />
      </node>
      <AtTop node={self.nFull} />
    </Card>
  </BigPage>
));
