/*
 * Lays out the popup for learning domain skills and binds it to the logic class `HSSkStudy`. A row
 * of skill slots stands on top, then a line about locks with the help button, the grade tabs, a
 * grid of books and three buttons. Building the markup fills the fields of `self` through `ref`
 * and `node`, and taps come back to its handlers, so what is shown is decided there.
 */
import { art, Btn, Card, place, Rich, RoundBtn, Row, Tabs, Text, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { HSSkStudy } from '#s/m/rahi/huanshou/v/study/HSSkStudy';
import { BookCell } from '../parts';
import SkillCell from './com/HSskIm';

/**
 * Five lanes of books with side 92 and four gaps of 20 take 540 of the list's 590, and padding and
 * inset take from the rest, so a larger cell soon needs fewer lanes.
 */
export default view(HSSkStudy, (self) => (
  <Popup self={self} name="HSSkStudy" size={[650, 800]} title="领域技能" gap={10}>
    <Card size={[590, 200]}>
      <Row node={self.nSlots} height={180} gap={6}>
        <node size={[108, 180]}>
          {place(SkillCell, { y: 42 })}
          <sprite name="locked" src={art('lock')} x={30} y={70} />
          <Text name="name" role="name" fontSize={20} y={-16} />
          <Btn name="lock" form="s" tone="jade" width={96} text="锁定" y={-60} />
        </node>
      </Row>
    </Card>
    <Row height={48} gap={0}>
      <Rich name="rLock" ref={self.rLock} />
      <RoundBtn kind="help" onTap={self.onHelp} />
    </Row>
    <Tabs name="grades" texts={['全部', '初级', '中级', '高级']} onChange={self.onTab} />
    <VirtualList
      ref={self.list}
      render={self.renderList}
      item={<BookCell lockable />}
      lanes={5}
      laneGap={20}
      gap={4}
      padding={8}
      inset={8}
      ground={<Card deep />}
      size={[590, 296]}
    >
      <Text node={self.nEmpty} role="heading" text="暂无领域技能书" />
    </VirtualList>
    <node size={[590, 76]}>
      <Btn name="bHuiShou" form="s" tone="paper" text="回收" x={-220} onTap={self.onRecover} />
      <Btn name="bStudy" form="l" text="学习" onTap={self.onStudy} />
      <Btn name="bDetail" node={self.bDetail} form="s" tone="paper" text="详情" x={220} onTap={self.onDetail} />
    </node>
  </Popup>
));
