import { Card, DialogPage, Picture, Plate, Row, Text, tappable, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { SideEntry } from '#prefab/m/grade/advance';
import { PetSho } from '#s/m/player/info/v/lines/PetSho';
import { PieceSlot } from '../com/pageParts';

const FOUR = [0, 1, 2, 3];

export default view(PetSho, (self) => (
  <DialogPage name="PetSho" size={[650, 814]} gap={8}>
    <Picture ref={self.backdrop} size={[590, 500]}>
      <Stand y={-128}>
        <node name="node_avatar" node={self.node_avatar} />
      </Stand>
      <Power ref={self.zhanNd} y={208} />
      <Plate solid size={[320, 52]} y={-208}>
        <Row height={52} gap={12}>
          <Text name="txt_pinjie" ref={self.txt_pinjie} role="count" fontSize={26} />
          <sprite name="txtName" ref={self.txtName} active={false} />
          <sprite name="sp_title" ref={self.sp_title} active={false} />
          <Text name="skinName" ref={self.skinName} role="title" fontSize={30} active={false} />
        </Row>
      </Plate>
      <SideEntry name="btn_pifu" node={self.btn_pifu} icon="skin" text="皮肤" x={-238} y={150} onTap={self.showSkins} />
      <SideEntry name="btnDan" icon="pill" text="炼神" figure={self.danLab} x={238} y={150} onTap={self.showPills} />
      <SideEntry
        name="btnLng"
        node={self.btnLng}
        icon="soul"
        text="注灵"
        figure={self.lngLab}
        x={238}
        y={40}
        onTap={self.showInfusion}
      />
    </Picture>
    <Card size={[590, 108]}>
      <Text ref={self.txt_skil} role="heading" x={-214} />
      {FOUR.map((at) =>
        tappable(<SkillCell name={`skill${at}`} node={self.btn_skills[at]} side={84} x={at * 104 - 84} />),
      )}
    </Card>
    <Card size={[590, 108]}>
      <Text ref={self.txt_eqp} role="heading" x={-214} />
      {FOUR.map((at) =>
        tappable(<PieceSlot name={`equip${at}`} node={self.btn_equips[at]} side={84} x={at * 104 - 84} />),
      )}
    </Card>
  </DialogPage>
));
