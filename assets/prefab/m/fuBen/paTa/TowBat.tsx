import { Btn, Paper, Plate, Ribbon, Row, Text, TitlePlate, tappable, view } from '#kit';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { COLUMN, Edge, Medallion, STAGE_Y } from '#prefab/m/main/parts';
import { TowBat } from '#s/m/fuBen/paTa/v/scene/TowBat';

const ROW_Y = STAGE_Y + 24;

export default view(TowBat, (self) => (
  <node name="TowBat">
    <node name="AnINd" node={self.AnINd} />
    <Edge side="top">
      <TitlePlate name="floorName" label={{ ref: self.floorName }} size={[340, 62]} y={444} />
      <Plate solid size={[170, 190]} x={262} y={290}>
        <Row y={70} gap={2}>
          <Text role="light" text="通关" />
          <Text ref={self.CengCount} role="light" color="#f3f049" />
        </Row>
        <node node={self.AnIGk} />
        <ItemCell ref={self.ItemBg} side={84} />
        <Text ref={self.ItemName} role="light" size={[156, 28]} y={-68} />
      </Plate>
    </Edge>
    <Edge side="bottom">
      <Medallion name="Bt_At" icon="auto" text="自动" x={20 - COLUMN.x} y={ROW_Y} onTap={self.toggleAuto}>
        <sprite node={self.QUSpr} src="i/com/kit/glow" color="#071820" size={[96, 96]} active={false} />
        <node node={self.AutoAnim} />
      </Medallion>
      <Medallion name="Bt_Tui" icon="leave" text="离开" x={COLUMN.x - 20} y={ROW_Y} onTap={self.leave} />
    </Edge>
    <Ribbon name="GK_nd" node={self.GK_nd} label={{ ref: self.Tow_GK }} y={200} active={false} />
    {[self.n_LCloud, self.n_RCloud].map((cloud, side) => (
      <node name={`cloud${side}`} node={cloud} active={false}>
        {[-560, 0, 560].map((y) => (
          <sprite src="i/com/g/bg_yun" size={[1300, 850]} y={y + 140 * (2 * side - 1)} />
        ))}
      </node>
    ))}
    {tappable(
      <Paper name="TC_Nd" node={self.TC_Nd} size={[560, 360]} y={40} active={false}>
        <Ribbon text="通关大奖" y={170} />
        <Row y={96} gap={4}>
          <Text role="heading" text="恭喜通关第" />
          <Text ref={self.TC_NM} role="heading" color="#17741a" />
          <Text role="heading" text="层" />
        </Row>
        <ItemRow node={self.TC_Bg} side={92} gap={36} height={126} />
        <Btn name="bt_get" width={250} y={-118} label={{ ref: self.downtime }} onTap={self.closeMilestone} />
      </Paper>,
      { onTap: self.closeMilestone },
    )}
  </node>
));
