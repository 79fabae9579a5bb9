import type { Settings } from '#engine/markup';
import { art, Badge, Bar, BIG, BigPage, Btn, Card, Plate, Tabs, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskList } from '#prefab/com/activityLists';
import { Qlxr } from '#s/m/newAct/qlxr/v/Qlxr';
import { QlxrMs } from '#s/m/newAct/qlxr/v/QlxrMs';

const CHESTS = [506, 501, 502, 503];
const STEP = 120;

function Milestone({ ref, at }: Pick<Settings<QlxrMs>, 'ref'> & { at: number }) {
  return view(
    QlxrMs,
    (self) =>
      tappable(
        <node name={`milestone${at + 1}`} size={[84, 104]} x={STEP * at - 276}>
          <sprite src={`i/m/bag/itIcon/${CHESTS[at]}`} size={[64, 64]} y={18} />
          <sprite name="gain" node={self.gain} src={art('check-mark')} y={18} active={false} />
          <Badge name="red" node={self.red} x={30} y={44} active={false} />
          <Text name="lpro" ref={self.lpro} role="number" fontSize={18} y={-44} />
        </node>,
        { onTap: self.open },
      ),
    { ref },
  );
}

export default view(
  Qlxr,
  (self) => (
    <BigPage name="Qlxr" grows="tasks/list" gap={8}>
      <ActivityHead ref={self.head} src="i/m/newAct/banner/seek-immortals" />
      <Card name="purchases" size={[BIG.width, 142]}>
        <Text ref={self.desc} fontSize={20} size={[620, 30]} y={48} />
        <Bar ref={self.prgBar} tone="amber" size={[300, 20]} x={-130} y={-8} />
        <node name="stars" node={self.purchases} size={[300, 0]} anchor={[0, 0.5]} x={-280} y={-8} />
        <node name="star" node={self.purchase} size={[50, 50]} active={false}>
          <sprite name="off" src={art('star-off')} size={[44, 44]} />
          <sprite name="lit" src={art('star-on')} size={[44, 44]} />
          <sprite name="Sprite" src="i/m/newAct/qlpd/img_jingbaoj" scale={0.8} y={-34} />
        </node>
        <Text name="tip" node={self.disTip} role="caption" text="多次激活可享特惠" x={-130} y={24} active={false} />
        <Btn name="activate" node={self.jhBtn} text="激活" x={222} y={-20} onTap={self.activate} />
        <Btn name="grand" node={self.endBtn} text="终极大奖" x={222} y={-20} onTap={self.claimGrand} />
        <sprite name="grandGot" node={self.endGot} src={art('seal-claimed')} scale={0.8} x={222} y={-16} />
      </Card>
      <Card deep name="milestones" size={[BIG.width, 122]}>
        <Bar ref={self.topBar} tone="jade" size={[3 * STEP, 16]} x={1.5 * STEP - 276} y={-20} />
        {[0, 1, 2, 3].map((at) => (
          <Milestone ref={self.top_Tas[at]} at={at} />
        ))}
        <Text role="heading" fontSize={26} text="寻仙里程" x={222} y={26} />
        <Plate name="points" size={[190, 40]} x={222} y={-20}>
          <sprite src="i/m/newAct/qlxr/point" size={[30, 30]} x={-72} />
          <Text ref={self.pointLab} role="light" fontSize={20} size={[140, 32]} x={14} />
        </Plate>
      </Card>
      <Tabs
        name="groups"
        texts={['初探', '寻踪', '访仙', '证道']}
        tabWidth={155}
        refs={[0, 1, 2, 3].map((at) => self.groups[at])}
        onChange={self.chooseGroup}
      />
      <TaskList ref={self.tasks} height={412} />
    </BigPage>
  ),
  { BtnStrs: '千里寻仙' },
);
