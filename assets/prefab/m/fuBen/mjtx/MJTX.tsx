import {
  ArrowBtn,
  art,
  BIG,
  BigPage,
  Btn,
  Card,
  Picture,
  Plate,
  place,
  Row,
  Scroll,
  Text,
  TitlePlate,
  tappable,
  view,
} from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { CELL_SIDE } from '#s/com/item/BgItem';
import { DungeonBadge } from '#s/m/fuBen/ids';
import { GRID_ART, GRID_RULES } from '#s/m/fuBen/mjtx/ids';
import { MJChap } from '#s/m/fuBen/mjtx/v/MJChap';
import { MJTX } from '#s/m/fuBen/mjtx/v/MJTX';
import { PowerBar } from './power';

const chapter = view(MJChap, (self) =>
  tappable(
    <node name="MJChap" size={[200, 150]}>
      <Picture ref={self.iIcon} src={`${GRID_ART}bg_1_1`} size={[190, 140]} />
      <Plate solid size={[170, 36]} y={-44}>
        <Text ref={self.tName} role="light" size={[156, 30]} />
      </Plate>
      <node node={self.nLock}>
        <Plate solid size={[170, 32]} y={48}>
          <Text ref={self.tLimit} role="light" size={[158, 26]} />
        </Plate>
        <sprite src={art('lock')} y={6} />
      </node>
      <sprite node={self.nSel} src={art('cell-chosen')} size={[194, 144]} />
    </node>,
    { onTap: self.choose },
  ),
);

export default view(MJTX, (self) => (
  <BigPage name="MJTX" grows="stage1/picture stage2/picture" gap={10}>
    <node size={[BIG.width, 156]}>
      <Scroll ref={self.chapters} content={self.nList} horizontal gap={0} padding={0} size={[600, 156]} />
      <ArrowBtn to="left" node={self.bLeft} x={-310} onTap={self.toFirst} />
      <ArrowBtn to="right" node={self.bRight} x={310} onTap={self.toLast} />
      {place(chapter, { node: self.chapterTemplate, active: false })}
    </node>
    {[self.exploreFirst, self.exploreSecond].map((explore, at) => (
      <Card name={`stage${at + 1}`} node={self.cards[at]} size={[BIG.width, 316]}>
        <Picture src={`${GRID_ART}bg_1_${at + 1}`} size={[BIG.width, 204]} pin={{ top: 0 }} />
        <TitlePlate
          text={at ? '第二关' : '第一关'}
          tone={at ? 'red' : 'teal'}
          size={[220, 62]}
          x={-200}
          pin={{ top: 15 }}
        />
        <Plate name="stage" solid size={[170, 40]} x={-200} pin={{ top: 88 }}>
          <Text name="progress" role="light" />
        </Plate>
        <node name="foot" pin={{ bottom: 58 }}>
          <Text name="caption" role="heading" width={64} x={-278} />
          <ItemRow name="prizes" side={0.9 * CELL_SIDE} gap={8} anchor={[0, 0.5]} x={-232} />
          <Btn name="explore" text="探索" width={160} x={230} onTap={explore} />
          <Btn name="sweep" text="扫荡" tone="jade" width={160} x={230} active={false} onTap={self.sweepFirst} />
          <Text name="done" role="heading" color="#17741a" x={230} />
        </node>
      </Card>
    ))}
    <Row gap={30}>
      <PowerBar />
      <Help msgId={GRID_RULES} />
    </Row>
    <Row gap={48}>
      <Btn name="bBag" text="收益仓库" tone="paper" form="l" onTap={self.openWarehouse}>
        <Dot id={DungeonBadge.FuBen_GridBag} x={106} y={28} />
      </Btn>
      <Btn name="bDo" node={self.sweepBtn} text="一键扫荡" tone="jade" form="l" onTap={self.sweepAll} />
    </Row>
  </BigPage>
));
