import { art, BIG, BigPage, Btn, Card, COLOR, Column, Plate, place, Row, Text, turning, use, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { CBGdIt } from '#s/m/xinFCB/v/rank/CBGdIt';
import { CBRkMn } from '#s/m/xinFCB/v/rank/CBRkMn';
import { Holder, placeColours } from './com/places';

const LINE = [BIG.width, 132] as const;

const line = view(CBGdIt, (self) => (
  <Card name="CBGdIt" size={LINE}>
    {placeColours(self, LINE)}
    <Holder ref={self.headNd} side={76} x={-266} y={-19} />
    <Text ref={self.nameLb} role="name" color={COLOR.text} align="left" size={[240, 32]} x={-216} y={-3} />
    <Text ref={self.familyLb} role="caption" fontSize={20} align="left" x={-216} y={-35} />
    <Text ref={self.rankLmit} role="caption" fontSize={20} align="left" x={-216} y={-35} />
    <Text ref={self.scoreLb} role="number" align="left" x={-110} y={41} />
    <ItemRow node={self.rAward} side={84} gap={8} anchor={[1, 0.5]} x={308} />
  </Card>
));

export default view(CBRkMn, (self) => (
  <BigPage name="CBRkMn" grows="head" gap={10}>
    <ActivityHead ref={self.head} src="i/com/vista/heaven" height={456}>
      <sprite src={art('rays')} color={COLOR.gold} size={[380, 380]} x={-150} y={-10} with={[turning(20)]} />
      <sprite src={art('dais')} scale={0.68} x={-150} y={-138} />
      <node name="rAni" node={self.rAni} x={-150} y={-128} />
      <Plate solid name="bat_bg" node={self.bat_bg} size={[290, 48]} x={-150} y={-188} active={false}>
        <Row gap={2} height={40}>
          <sprite ref={self.batTyp} />
          <sprite ref={self.BatLabSpr} />
          <Text ref={self.batval} role="count" fontSize={26} color={COLOR.gold} />
        </Row>
      </Plate>
      <Text ref={self.Grd_Tle} role="title" fontSize={54} size={[290, 70]} x={164} y={118} />
      <Plate solid size={[292, 220]} x={164} y={-32}>
        <Holder ref={self.headNd} x={-94} y={56} />
        <sprite src="i/com/rank/1" size={[40, 40]} x={-126} y={88} />
        <Text
          ref={self.nameLb}
          role="light"
          fontSize={22}
          color={COLOR.gold}
          align="left"
          size={[180, 30]}
          x={-46}
          y={72}
        />
        <Text ref={self.familyLb} role="light" fontSize={18} align="left" size={[180, 28]} x={-46} y={40} />
        <Text ref={self.rankLmit} role="light" fontSize={18} align="left" size={[180, 28]} x={-46} y={40} />
        <ItemRow node={self.rAward} side={82} gap={8} y={-48} />
      </Plate>
      <Plate solid name="N_TomAct" node={self.N_TomAct} size={[292, 48]} x={164} y={-188}>
        <Row gap={0}>
          <Text role="light" text="明日开启：" />
          <Text ref={self.TomAct_Nick} role="light" color={COLOR.gold} />
        </Row>
      </Plate>
    </ActivityHead>
    <Column name="lines" size={[BIG.width, 408]} gap={6}>
      {[0, 1, 2].map((at) => place(line, { with: [use(CBGdIt, { ref: self.lines[at] })] }))}
    </Column>
    <Card name="own" deep size={[BIG.width, 50]}>
      <Row gap={10} anchor={[0, 0.5]} x={-300}>
        <Text ref={self.botTipsLab} />
        <Text name="batMyV" ref={self.batMyV} role="number" fontSize={24} />
      </Row>
      <Row gap={10} anchor={[1, 0.5]} x={300}>
        <Text text="我的排名" />
        <Text name="rankLb" ref={self.rankLb} role="number" fontSize={24} />
      </Row>
    </Card>
    <Row gap={10}>
      <Btn
        name="yesterdayRk"
        node={self.yesterdayRk}
        tone="paper"
        width={154}
        text="昨日榜单"
        onTap={self.showYesterday}
      />
      <Btn name="JFHelpBtn" node={self.JFHelpBtn} tone="paper" width={154} text="冲榜说明" onTap={self.showScoreHelp} />
      <Btn name="listBtn" tone="jade" width={154} text="完整榜单" onTap={self.showList} />
      <Btn name="btnUp" node={self.btnUp} width={154} text="前往提升" onTap={self.raise} />
    </Row>
  </BigPage>
));
