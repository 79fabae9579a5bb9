import { art, BigPage, Btn, Card, Heading, Picture, Plate, Rich, RoundBtn, Row, Scroll, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SYSearchTask } from '#s/m/newAct/shenYu/search/v/SYSearchTask';

export default view(SYSearchTask, (self) => (
  <BigPage name="SYSearchTask" grows="picture" gap={12}>
    <Picture src="i/com/top/moon" height={540}>
      <node name="figure" node={self.figure} y={-90} scale={1.5} />
      <Plate solid size={[260, 52]} pin={{ top: 16 }}>
        <Text ref={self.nameLabel} role="title" fontSize={30} />
      </Plate>
      <Plate name="countdown" node={self.countdown} solid size={[320, 42]} pin={{ bottom: 13 }}>
        <Text ref={self.timeLabel} role="light" />
      </Plate>
      <Plate name="full" node={self.full} solid size={[320, 42]} pin={{ bottom: 13 }}>
        <Text role="light" text="今日奖励次数已满" />
      </Plate>
      <RoundBtn kind="help" onTap={self.on_help_clicked} x={290} pin={{ top: 14 }} />
    </Picture>
    <Card name="desc" height={130}>
      <Rich ref={self.desc} fontSize={23} width={600} y={20} />
      <Text ref={self.countLabel} role="caption" fontSize={20} y={-38} />
    </Card>
    <Heading text="任务奖励" />
    <Scroll name="rewards" node={self.rewards} horizontal size={[620, 130]} inset={14} ground={<Card deep />}>
      <ItemRow node={self.content} side={98} />
    </Scroll>
    <Row name="buttons" height={80} gap={40}>
      <Btn name="btn_go" node={self.btn_go} form="l" tone="jade" text="前往" onTap={self.on_go_clicked} />
      <Btn name="btn_reward" node={self.btn_reward} form="l" text="领取奖励" onTap={self.on_reward_clicked} />
      <sprite name="btn_yilingqu" node={self.btn_yilingqu} src={art('seal-claimed')} />
    </Row>
    <Text ref={self.tip} role="caption" fontSize={21} />
  </BigPage>
));
