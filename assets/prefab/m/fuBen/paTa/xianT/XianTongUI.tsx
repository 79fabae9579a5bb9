import { art, Btn, Picture, Plate, Text, TitlePlate, tappable, view } from '#kit';
import { Dot } from '#prefab/m/redDot/RedDot';
import { TOWERTYPE } from '#s/m/fuBen/paTa/towers';
import { TowerPage } from '#s/m/fuBen/paTa/v/TowerPage';
import { XTTLIt } from '#s/m/fuBen/paTa/v/XTTLIt';
import { RId } from '#s/m/redDot/RId';
import { ART, Tower } from '../parts';

const floor = view(XTTLIt, (self) => (
  <node name="XTTLIt" size={[620, 242]}>
    <Picture ref={self.BJ_Ic} src={`${ART}/xianT/bg_xtt02`} size={[620, 232]}>
      <node node={self.Ani_Role} y={-92} scale={0.7} />
      <sprite node={self.Y_Cloud} src="i/com/g/bg_yun" size={[600, 226]} opacity={225} />
      <TitlePlate size={[190, 62]} scale={0.85} x={-170} y={72} label={{ ref: self.Name }} />
      <sprite node={self.N_YTG} src={art('seal-passed')} x={180} />
      {tappable(
        <sprite name="bt_Reward" node={self.bt_Reward} src="i/m/fuBen/chest" size={[80, 80]} x={-190} y={-30}>
          <Text role="count" text="奖励" y={-46} />
        </sprite>,
        { onTap: self.showPrize },
      )}
      <Plate node={self.node_ZL} solid size={[160, 68]} x={184} y={50}>
        <Text role="light" text="推荐战力" y={14} />
        <Text ref={self.lbl_ZL} role="count" y={-14} />
      </Plate>
      <Btn name="btn_Go" node={self.btn_Go} text="前往" tone="jade" width={150} x={184} y={-50} onTap={self.enter}>
        <Dot id={RId.XT_Btn_Ft} x={60} y={20} />
      </Btn>
      <Text ref={self.Tipes} role="count" width={160} x={184} y={-50} />
    </Picture>
  </node>
));

export default view(TowerPage, (self) => <Tower self={self} name="XianTongUI" backdrop="bg_heaven" floor={floor} />, {
  tower: TOWERTYPE.XIANTONG,
  floorsAbove: 1,
});
