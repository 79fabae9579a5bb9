import { Badge, Bar, BigPage, Btn, Card, COLOR, Picture, Row, Text, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { SECT_RULES } from '#s/m/sect/ids';
import { OffRwd } from '#s/m/sect/offRwd/v/OffRwd';
import { OfRwIt } from '#s/m/sect/offRwd/v/OfRwIt';
import { TaskCard } from './offRwd/parts';

const task = view(OfRwIt, (self) => (
  <TaskCard self={self} name="OfRwIt">
    <Btn name="btnSend" node={self.btnSend} form="s" tone="jade" text="派遣" onTap={self.dispatch} />
    <Text node={self.underWay} role="heading" fontSize={26} text="进行中" />
    <Btn name="btnClaim" node={self.btnClaim} form="s" text="领取" onTap={self.claim}>
      <Badge x={54} y={18} />
    </Btn>
  </TaskCard>
));

export default view(
  OffRwd,
  (self) => (
    <BigPage
      name="OffRwd"
      grows="list"
      gap={10}
      over={
        <Text
          node={self.nothing}
          role="heading"
          color={COLOR.caption}
          text="今日悬赏已全部完成"
          y={-80}
          active={false}
        />
      }
    >
      <Picture src="i/m/sect/top_bounty" size={[652, 220]}>
        <Help msgId={SECT_RULES.bounty} x={288} y={74} />
      </Picture>
      <Row gap={16}>
        <Text ref={self.level} role="name" fontSize={26} />
        <Bar ref={self.bar} tone="amber" size={[360, 24]} label={{ ref: self.exp }} />
        <Btn name="btnLevel" form="s" tone="paper" text="等级详情" onTap={self.openLevel} />
      </Row>
      <VirtualList
        ref={self.list}
        render={self.renderTask}
        item={task}
        size={[652, 626]}
        gap={4}
        inset={8}
        ground={<Card deep />}
      />
      <Row gap={16}>
        <Btn name="btnHelp" tone="paper" text="协助设置" onTap={self.openHelp} />
        <Btn name="btnOneKey" form="l" text="一键派遣" onTap={self.openOneKey} />
        <Btn
          name="btnRefresh"
          tone="jade"
          text="刷新"
          width={226}
          label={{ x: -50, size: [90, 40] }}
          onTap={self.refresh}
        >
          <Text ref={self.price} role="light" fontSize={21} x={46} />
        </Btn>
      </Row>
    </BigPage>
  ),
  { BtnStrs: '仙宗悬赏' },
);
