import {
  BIG,
  BigPage,
  Btn,
  Card,
  Picture,
  Plate,
  place,
  RoundBtn,
  Row,
  Scroll,
  Tabs,
  Text,
  tappable,
  view,
} from '#kit';
import { PassBar, PassLevels } from '#prefab/com/pass';
import levelRow from '#prefab/m/newAct/shenYu/com/SYTrIt';
import taskGroup from '#prefab/m/newAct/shenYu/com/SYTrTi';
import taskRow from '#prefab/m/newAct/shenYu/com/SYTrTk';
import { SYTrea } from '#s/m/newAct/shenYu/activity/v/pass/SYTrea';

const HEIGHT = 548;
const title = { role: 'title', fontSize: 32 } as const;
const plain = { role: 'light', fontSize: 20 } as const;

export default view(SYTrea, (self) => (
  <BigPage name="SYTrea" gap={8} grows="pages/Node1/levels">
    <Picture src="i/m/newAct/shenYu/pass" height={220}>
      <node name="NodeAni" node={self.NodeAni} y={-78} scale={0.7} />
      <Plate solid name="season" size={[210, 96]} pin={{ left: 14, top: 14 }}>
        <sprite name="sp_name" ref={self.sp_name} y={14} />
        <Row name="sp_di" node={self.sp_di} height={40} gap={4} y={16}>
          <Text {...title} text="第" />
          <Text name="LabelNum" ref={self.LabelNum} {...title} />
          <Text {...title} text="赛季" />
        </Row>
        <Text ref={self.time} {...plain} fontSize={17} y={-26} />
      </Plate>
      <Plate name="layout" size={[190, 36]} pin={{ left: 14, bottom: 12 }}>
        <Row height={32} gap={6}>
          <Text {...plain} text="已购买" />
          <Text name="buy_count" ref={self.buy_count} role="count" color="#ffd877" />
          <Text {...plain} text="次" />
        </Row>
      </Plate>
      {tappable(
        <Plate solid name="LabelGo" size={[170, 36]} x={0} pin={{ bottom: 12 }}>
          <Text {...plain} fontSize={19} text="做任务升级 >" color="#ffd877" />
        </Plate>,
        { onTap: self.goToTasks },
      )}
      <RoundBtn kind="help" name="BtnHelp" onTap={self.showRules} pin={{ right: 10, top: 8 }} />
      <Btn
        name="Btn1"
        node={self.Btn1}
        form="s"
        tone="jade"
        text="全民福利"
        pin={{ right: 14, bottom: 14 }}
        onTap={self.showWelfare}
      />
    </Picture>
    <PassBar self={self}>
      <Btn name="Btn3" form="s" tone="jade" width={150} text="购买等级" onTap={self.buyLevels} />
    </PassBar>
    <Tabs
      name="ToggleContainer"
      texts={['等级奖励', '战令任务']}
      tabWidth={200}
      refs={[0, 1].map((at) => self.toggles[at])}
      onChange={self.choose}
    />
    <node name="pages" size={[BIG.width, HEIGHT]}>
      <PassLevels self={self} name="Node1" node={self.Node1} item={levelRow} height={HEIGHT}>
        <Text name="LabelName" ref={self.bigName} role="name" fontSize={25} align="left" x={-214} y={-18} />
        <Btn name="btn_stage" form="s" tone="paper" text="大奖一览" x={240} onTap={self.showStages} />
      </PassLevels>
      <Scroll
        name="Node2"
        node={self.Node2}
        ref={self.tasks}
        content={self.groups}
        size={[BIG.width, HEIGHT]}
        inset={8}
        ground={<Card deep />}
        pin="parent"
      />
    </node>
    <node name="foot" size={[BIG.width, 76]}>
      <Btn name="Btn2" node={self.Btn2} form="l" text="购买战令" onTap={self.buyPass} />
      <Text name="owned" node={self.owned} role="heading" text="已激活战令" />
    </node>
    {place(taskGroup, { node: self.groupTemplate, active: false })}
    {place(taskRow, { node: self.taskTemplate, active: false })}
  </BigPage>
));
