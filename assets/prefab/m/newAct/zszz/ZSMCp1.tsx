/*
 * Builds the sign-up page: a picture with the stage, its name and time, then the sign-up button
 * and the rules. Texts, stage sprite and rules are filled through refs by ZSMCp1, which also
 * handles the taps.
 */
import { BigPage, Btn, Card, Heading, Picture, Plate, Rich, Text, view } from '#kit';
import { IconBtn } from '#prefab/m/sect/com/famParts';
import { ZSMCp1 } from '#s/m/newAct/zszz/v/ZSMCp1';

/**
 * Both seals lie on the same spot and start inactive, so self should activate at most one of them.
 * The two icon buttons hang from a node pinned to the picture's top and thus keep their distance
 * to that edge if the picture grows.
 */
export default view(ZSMCp1, (self) => (
  <BigPage name="ZSMCp1" grows="picture" gap={14}>
    <Picture src="i/m/newAct/zszz/join" size={[652, 520]}>
      <sprite ref={self.spStage} y={196} />
      <sprite node={self.spSigUp} src="i/m/newAct/zszz/seal_signed" x={230} y={-40} active={false} />
      <sprite node={self.spNoSigUp} src="i/m/newAct/zszz/seal_missed" x={230} y={-40} active={false} />
      <Plate solid size={[460, 84]} y={-196} pin={{ bottom: 22 }}>
        <Text ref={self.labName} role="light" y={18} />
        <Text ref={self.labTime} role="count" fontSize={26} y={-18} />
      </Plate>
      <node pin={{ top: 0 }}>
        <IconBtn
          name="BtnShowRw"
          src="i/m/newAct/zszz/icon_prizes"
          text="奖励预览"
          onTap={self.openPrizes}
          x={-268}
          y={-66}
        />
        <IconBtn
          name="BtnBaoku"
          src="i/m/newAct/zszz/icon_shop"
          text="诸神商店"
          onTap={self.openShop}
          x={268}
          y={-66}
        />
      </node>
    </Picture>
    <Btn name="BtnSigUp" node={self.BtnSigUp} form="l" text="立即报名" onTap={self.signUp} />
    <Heading text="赛事规则" />
    <Card deep size={[652, 270]}>
      <Rich ref={self.lbl_Help} width={590} fontSize={21} align="left" x={-295} />
    </Card>
  </BigPage>
));
