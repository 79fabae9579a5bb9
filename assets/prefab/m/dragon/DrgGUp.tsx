/*
 * Lays out two pages under the captions 升级 and 吞噬. Levelling is drawn here in full: status, a grid
 * of materials to select and the buttons that select or merge them. Devouring is just an empty
 * node for the component.
 */
import { BigPage, Btn, Card, Heading, Plate, Row, Text, VirtualList, view } from '#kit';
import { DrgGUp } from '#s/m/dragon/v/raise/DrgGUp';
import Material from './com/DgUpIt';
import { Status } from './parts';

/**
 * The two pages are siblings, so either can be hidden without touching the other. The growing part
 * is given as a path, since the list lies inside the `materials` card.
 */
export default view(
  DrgGUp,
  (self) => (
    <node name="DrgGUp">
      <BigPage name="levelling" node={self.page} grows="materials/list">
        <Status ref={self.status} />
        <Heading text="选择经验龙魂" line={180} />
        <Card deep name="materials" height={356}>
          <VirtualList
            ref={self.scroll_list}
            render={self.renderMaterial}
            item={Material}
            lanes={5}
            size={[620, 340]}
            padding={20}
            gap={16}
            laneGap={12}
          />
          <Plate solid name="spriteNo" node={self.spriteNo} size={[340, 80]}>
            <Text role="light" fontSize={24} text="暂无经验龙魂" />
          </Plate>
        </Card>
        <Btn name="lab_goto" form="s" tone="paper" width={240} text="前往许愿获取" onTap={self.onWish} />
        <Row gap={40}>
          <Btn name="btnOneSel" form="l" tone="jade" text="一键选择" onTap={self.onOneKey} />
          <Btn name="btnTun" form="l" text="升级" onTap={self.onMerge} />
        </Row>
      </BigPage>
      <node name="devouring" node={self.devouring} />
    </node>
  ),
  { BtnStrs: '升级,吞噬' },
);
