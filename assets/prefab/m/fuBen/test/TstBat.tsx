import { Bar, Btn, Check, COLOR, Line, Plate, Text, TitlePlate, tappable, view } from '#kit';
import { COLUMN, Edge, Medallion, STAGE_Y } from '#prefab/m/main/parts';
import { SLTip } from '#s/m/fuBen/test/v/scene/SLTip';
import { TstBat } from '#s/m/fuBen/test/v/scene/TstBat';

const figure = { role: 'count', color: COLOR.gold, fontSize: 22, align: 'right', x: 100 } as const;

const tip = view(SLTip, (self) => (
  <node name="SLTip" y={250}>
    {tappable(
      <Plate name="N" node={self.panel} solid size={[236, 140]} x={234}>
        <Text ref={self.tipes} role="title" fontSize={28} y={42} />
        <Line width={200} y={20} />
        <Text role="light" text="击杀" align="left" x={-100} y={-6} />
        <Text {...figure} ref={self.Lb_SH} y={-6} />
        <Text role="light" text="收益" align="left" x={-100} y={-42} />
        <Text {...figure} ref={self.Lb_SY} y={-42} />
      </Plate>,
      { onTap: self.fold },
    )}
    <Btn name="info1" node={self.info1} text="收益" tone="jade" form="s" x={292} active={false} onTap={self.fold} />
  </node>
));

export default view(TstBat, (self) => (
  <node name="TstBat">
    <node name="run" node={self.controls}>
      <Edge side="top">
        <TitlePlate label={{ ref: self.wave }} y={430} />
        <Bar ref={self.bar} tone="red" size={[380, 26]} y={378} label={{ ref: self.kills }} />
        {tip}
      </Edge>
      <Edge side="bottom">
        <Btn name="fight" text="迎战" form="l" y={STAGE_Y + 64} onTap={self.fight} />
        <Plate solid size={[184, 50]} y={STAGE_Y - 8}>
          <Check name="auto" ref={self.auto} text="自动战斗" color={COLOR.light} onChange={self.onAuto} />
        </Plate>
        <Medallion name="bonus" icon="skill" text="加成" x={-COLUMN.x + 30} y={STAGE_Y + 64} onTap={self.openBonus} />
        <Plate solid size={[136, 36]} x={-COLUMN.x + 30} y={STAGE_Y - 14}>
          <Text ref={self.bonus} role="count" color={COLOR.gold} />
        </Plate>
      </Edge>
    </node>
    <Edge side="bottom">
      <Medallion name="leave" icon="leave" text="离开" x={COLUMN.x - 20} y={STAGE_Y + 64} onTap={self.leave} />
    </Edge>
  </node>
));
