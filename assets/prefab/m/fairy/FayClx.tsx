import { art, BigPage, Btn, Card, Plate, Rich, Row, Text, view } from '#kit';
import { Edge, StageBtn } from '#prefab/com/skinParts';
import { Help, Power } from '#prefab/com/widgets';
import { POSITIONS } from '#s/m/fairy/ids';
import { FayClx } from '#s/m/fairy/v/merged/FayClx';
import Skill from './com/FSkItm';
import { FairySkills, MERGED_STAGE, MergedFigure, MergedStage, Seat, UnderToggles } from './com/parts';

export default view(FayClx, (self) => (
  <BigPage name="FayClx" grows="picture" gap={4}>
    <UnderToggles />
    <MergedStage src="i/m/fairy/top_merge">
      <MergedFigure />
      <node name="effect" node={self.effect} scale={1.6} />
      <Edge side="top" height={MERGED_STAGE}>
        <Help name="btn_help" msgId={10_501} x={284} y={238} />
      </Edge>
      <Edge side="bottom" height={MERGED_STAGE}>
        <Plate solid name="nodeActiveMark" node={self.nodeActiveMark} size={[280, 42]} y={-194}>
          <Text ref={self.markText} role="light" fontSize={23} />
        </Plate>
        <Row name="nodeStar" node={self.nodeStar} gap={4} y={-196}>
          <sprite src={art('star-on')} size={[32, 32]} />
        </Row>
        <Power ref={self.power} y={-240} />
        <Btn name="btnActive" node={self.btnActive} form="l" text="激活" onTap={self.activate} y={-166} />
        <StageBtn
          name="bSkin"
          node={self.bSkin}
          text="皮肤"
          src="i/m/grade/btn_skin"
          onTap={self.toSkins}
          x={-266}
          y={-212}
        />
        <StageBtn
          name="bUndress"
          node={self.bUndress}
          text="脱下"
          src="i/m/skin/btn_tuoxia"
          onTap={self.undress}
          x={-266}
          y={-104}
        />
        <StageBtn
          name="bBat"
          node={self.bBat}
          label={{ ref: self.batText }}
          src="i/m/fairy/btn_fight"
          onTap={self.toPositions}
          x={266}
          y={-212}
        />
      </Edge>
    </MergedStage>
    <Card deep name="seats" height={130}>
      {POSITIONS.map((at) => (
        <Seat name={`Node${at}`} ref={self.seats[at - 1]} x={102 * at - 365 + (at > 4 ? 16 : 0)} y={9} />
      ))}
    </Card>
    <FairySkills row={self.nodeSkillList} />
    <Card name="awakening" height={110}>
      <Row size={[620, 100]} gap={14}>
        <Row name="nSkinSkill" node={self.nSkinSkill} gap={8}>
          {Skill}
        </Row>
        <node name="words" node={self.words} size={[400, 96]}>
          <Text name="tSkillName" ref={self.tSkillName} role="name" align="left" x={-200} y={28} />
          <Rich ref={self.rSkillDesc} fontSize={19} align="left" width={400} anchor={[0, 1]} x={-200} y={10} />
        </node>
      </Row>
    </Card>
  </BigPage>
));
