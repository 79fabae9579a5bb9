import { art, Badge, BIG, BigPage, Btn, Card, Heading, Picture, Plate, Rich, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SYCpt } from '#s/m/newAct/shenYu/activity/v/tasks/SYCpt';
import { SYCptIt } from '#s/m/newAct/shenYu/activity/v/tasks/SYCptIt';

const end = { x: 230 } as const;

const task = view(SYCptIt, (self) => (
  <Card name="SYCptIt" size={[BIG.width - 16, 96]}>
    <sprite src="i/m/newAct/shenYu/position" size={[66, 66]} x={-270} />
    <Rich name="taskDesc" ref={self.taskDesc} fontSize={25} align="left" x={-220} />
    <Text name="lab_achive" ref={self.lab_achive} role="heading" {...end} />
    <Btn name="lab_goto" node={self.lab_goto} form="s" tone="jade" text="前往" onTap={self.go} {...end} />
  </Card>
));

export default view(SYCpt, (self) => (
  <BigPage name="SYCpt" gap={16} grows="tasks">
    <Picture src="i/m/newAct/shenYu/seasonTasks" height={240}>
      <Plate solid name="span" size={[400, 40]} pin={{ top: 8, left: 12 }}>
        <Text name="time" ref={self.span} role="light" fontSize={22} />
      </Plate>
    </Picture>
    <VirtualList
      name="tasks"
      ref={self.list}
      render={self.renderTask}
      item={task}
      size={[BIG.width, 316]}
      inset={8}
      ground={<Card deep />}
    />
    <Heading text="阶段奖励" />
    <Card deep name="prize" size={[BIG.width, 150]}>
      <ItemRow name="prizes" node={self.prizes} side={104} gap={26} />
    </Card>
    <node name="foot" size={[BIG.width, 84]}>
      <Btn name="btnGain" node={self.btnGain} form="l" text="领取" onTap={self.claim}>
        <Badge x={104} y={28} />
      </Btn>
      <Text name="waiting" node={self.waiting} role="heading" text="完成全部任务即可领取" />
      <sprite name="received" node={self.received} src={art('seal-claimed')} />
    </node>
  </BigPage>
));
