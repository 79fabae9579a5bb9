import { BIG, BigPage, Row, Text, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { FullMark, MainBtn, StageBtn } from '#prefab/com/skinParts';
import { SmoothBar } from '#prefab/com/widgets';
import { FayUp } from '#s/m/fairy/v/window/FayUp';
import { BELOW, FairySkills, STAGE, TALLER } from './com/parts';

const COMING = [
  ['btn_jueX', '觉醒', 'i/m/fairy/btn_awaken'],
  ['btn_jiB', '羁绊', 'i/m/fairy/btn_bond'],
  ['btn_LianSD', '炼神', 'i/m/grade/btn_pill'],
];

export default view(FayUp, (self) => (
  <BigPage name="FayUp" grows="stage" most={TALLER} gap={8}>
    <node name="stage" size={[BIG.width, STAGE]}>
      {COMING.map(([name, text, src], at) => (
        <StageBtn name={name} text={text} src={src} onTap={self.sayComing} x={-266} y={30 - 108 * at} />
      ))}
      <StageBtn
        name="btn_Share"
        node={self.btn_Share}
        text="展示"
        src="i/m/fairy/btn_share"
        onTap={self.share}
        x={266}
        y={-78}
      />
      <StageBtn
        name="btn_fht"
        node={self.btn_fht}
        label={{ ref: self.lbl_fht }}
        src="i/m/fairy/btn_fight"
        onTap={self.toPositions}
        x={266}
        y={-186}
      />
    </node>
    <node name="below" size={[BIG.width, BELOW]}>
      <FairySkills row={self.nde_sCnt} y={17} />
      <node name="nde_Act" node={self.nde_Act} active={false}>
        <Text name="lbl_cLv" ref={self.lbl_cLv} role="heading" fontSize={32} x={-266} y={-80} />
        <SmoothBar ref={self.pro_pro} size={[510, 28]} x={50} y={-80} />
        <Cost ref={self.cost} saveFlag="FayUp" y={-128} />
        <Row name="buttons" gap={56} y={-198}>
          <MainBtn name="btn_Up" node={self.btn_Up} tone="jade" text="升级" onTap={self.upOnce} />
          <MainBtn name="btn_aUp" node={self.btn_aUp} text="自动升级" onTap={self.upAuto} />
        </Row>
      </node>
      <FullMark node={self.nde_full} text="已满级" y={-146} active={false} />
    </node>
  </BigPage>
));
