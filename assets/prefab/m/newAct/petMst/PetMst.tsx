import { Badge, BIG, BigPage, Btn, Plate, Text, tappable, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { StripOf } from '#prefab/m/boss/com/strip';
import { PetMst } from '#s/m/newAct/petMst/v/PetMst';
import { Claimed } from '../welfre/parts';
import group from './com/PetMIt';
import task from './com/PMTkIt';

export default view(
  PetMst,
  (self) => (
    <BigPage name="PetMst" grows="tasks">
      <StripOf name="groups" ref={self.Scr_Act} render={self.renderGroup} item={group} itemSize={[134, 164]} />
      <ActivityHead time="none" ref={self.head} src="i/m/newAct/petMst/stage" height={330}>
        <node name="pet" node={self.Ani_Mon} x={-40} y={-110} scale={1.5} />
        <node name="prize" x={214} y={24}>
          {tappable(
            <sprite name="frame" ref={self.bg_Skill} size={[98, 98]} y={20}>
              <sprite name="icon" ref={self.icon_Skill} size={[70, 70]} />
            </sprite>,
            { onTap: self.showGrand },
          )}
          <Plate size={[190, 38]} y={-54}>
            <Text name="prizeName" ref={self.name_SK} role="light" size={[120, 32]} x={-26} />
            <Text name="count" ref={self.Num_SK} role="count" x={60} />
          </Plate>
        </node>
        <Btn name="grand" node={self.btn_Gain} text="领取大奖" x={214} y={-112} onTap={self.claimGrand}>
          <node name="ani" node={self.shine} zIndex={-1} />
          <Badge node={self.n_red} x={74} y={24} active={false} />
        </Btn>
        <Claimed node={self.n_Gain} x={214} y={-108} scale={0.9} />
        <Plate name="goal" size={[210, 38]} x={-206} y={-132}>
          <Text text="本组任务" role="light" x={-40} />
          <Text name="grandProgress" ref={self.task_Pro} role="light" x={54} />
        </Plate>
      </ActivityHead>
      <VirtualList name="tasks" ref={self.Scr_Task} render={self.onRenderList} item={task} size={[BIG.width, 470]} />
    </BigPage>
  ),
  { BtnStrs: '御宠大师' },
);
