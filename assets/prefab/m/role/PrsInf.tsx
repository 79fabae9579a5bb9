/*
 * Builds a profile popup on which PrsInf fills in the values. The class hands its node and label
 * slots to the markup as refs, and its methods go to the buttons as tap handlers. Small local
 * builders keep the repeated fact strips and privilege buttons alike. Two separate button rows,
 * one for the player's own card and one for somebody else's, are exposed as nodes so that the
 * class can switch between them.
 */
import type { Label } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, Btn, Grid, Picture, Row, Strip, type Tappable, Text, tappable, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Power } from '#prefab/com/widgets';
import { PrsInf } from '#s/m/role/v/card/PrsInf';

const WIDTH = 590;

/**
 * Two strips of 291 take 582 of the 590 in WIDTH, which leaves 8 between the columns. The value
 * starts at -72 and is 200 wide, so it ends at 128, inside the strip's right edge at 145.5.
 */
function Fact({ text, value }: { text: string; value: Settings<Label>['ref'] }) {
  return (
    <Strip size={[291, 42]}>
      <Text text={text} align="left" x={-132} />
      <Text ref={value} role="number" color="#1b7f86" size={[200, 32]} align="left" x={-72} />
    </Strip>
  );
}

/**
 * The name serves twice, as node name and as image file, so renaming a button also changes the
 * picture it loads. The remaining props are spread after the size, which lets a caller set node
 * and position and even override the size.
 */
function Privilege({ name, text, onTap, ...props }: NodeProps & Tappable & { name: string; text: string }) {
  return tappable(
    <node name={name} size={[84, 88]} {...props}>
      <sprite src={`i/m/role/entry/${name}`} size={[64, 64]} y={10} />
      <Text role="light" fontSize={19} text={text} y={-32} />
    </node>,
    { onTap },
  );
}

/**
 * With `as const` the tone keeps its literal type instead of widening to string. Buttons that want
 * another tone must write it after the spread: in `{...action} tone="amber"` the later amber wins,
 * and in the reverse order jade would.
 */
const action = { width: 140, tone: 'jade' } as const;

export default view(PrsInf, (self) => (
  <Popup self={self} name="PrsInf" size={[650, 900]} title="名片">
    <Picture src="i/m/role/role/card" size={[WIDTH, 470]}>
      <sprite src={art('dais')} y={-150} scale={0.8} />
      <node name="figure" node={self.rolePos} y={-142} scale={1.12} />
      <Privilege name="btn_yueka" node={self.btn_yueka} text="月卡" x={240} y={170} onTap={self.openCards} />
      <Privilege name="btn_lifeka" node={self.btn_lifeka} text="主角光环" x={240} y={74} onTap={self.openCards} />
      <Power ref={self.txt_figting} y={-200} scale={0.9} />
    </Picture>
    <Row name="who" size={[WIDTH, 92]} gap={12}>
      <node size={[92, 92]}>
        <sprite name="head" ref={self.touxiang} src="i/com/g/role_moren" size={[78, 78]} />
        <sprite src={art('head-ring')} size={[90, 90]} />
      </node>
      <node name="xianwei" node={self.xianwei} size={[64, 40]} />
      <Text name="name" ref={self.txt_name} role="heading" fontFamily="serif" fontSize={30} />
      <sprite name="sex" ref={self.rolesex} size={[32, 32]} />
    </Row>
    <Grid width={WIDTH}>
      <Fact text="等级" value={self.txt_level} />
      <Fact text="编号" value={self.txt_roleid} />
      <Fact text="区服" value={self.txt_serName} />
      <Fact text="区号" value={self.txt_serid} />
      <Fact text="仙宗" value={self.txt_gang} />
      <Fact text="伴侣" value={self.txt_banlv} />
    </Grid>
    <Row name="roleOwnBtn" node={self.roleOwnBtn}>
      <Btn name="btn_changeName" {...action} text="改名" onTap={self.rename} />
      <Btn name="btn_setting" {...action} text="设置" onTap={self.openSettings} />
      <Btn name="btn_Shimingrenzheng" {...action} text="实名认证" onTap={self.realName} />
      <Btn name="btn_vip" {...action} tone="amber" text="VIP" onTap={self.openVip} />
    </Row>
    <Row name="roleOtherBtn" node={self.roleOtherBtn}>
      <Btn name="hate" node={self.hate} {...action} tone="red" text="拉黑" onTap={self.blacklist} />
      <Btn name="btn_guanzhu" node={self.btn_guanzhu} {...action} text="关 注" onTap={self.follow} />
      <Btn name="btn_shoutu" node={self.btn_shoutu} {...action} text="收徒" />
      <Btn name="btn_fight" node={self.btn_fight} {...action} text="挑战" onTap={self.challenge} />
      <Btn name="btn_chat" {...action} tone="amber" text="聊天" onTap={self.chat} />
    </Row>
  </Popup>
));
