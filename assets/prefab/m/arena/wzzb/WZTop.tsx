import { Btn, Card, DialogPage, Picture, Plate, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { NamePlate, Stand, Vacant } from '#prefab/m/arena/parts';
import { Dot } from '#prefab/m/redDot/RedDot';
import { WZTop } from '#s/m/match/king/v/WZTop';
import { RId } from '#s/m/redDot/RId';

export default view(WZTop, (self) => (
  <DialogPage name="WZTop" size={[650, 866]}>
    <Picture src="i/m/arena/compet/top" size={[590, 510]}>
      <Plate solid size={[190, 38]} x={-186} y={220}>
        <Text ref={self.date} role="light" />
      </Plate>
      <Stand figure={self.figure} y={-146} scale={1.2}>
        <Vacant node={self.vacant} />
      </Stand>
      <NamePlate first={{ ref: self.nick }} second={{ ref: self.wins }} width={260} y={-204} />
    </Picture>
    <Card deep size={[590, 150]}>
      <Text role="heading" text="王者奖励" x={-130} y={48} />
      <ItemRow node={self.kingPrizes} x={-130} y={-18} />
      <Text role="heading" text="膜拜奖励" x={170} y={48} />
      <ItemRow node={self.worshipPrizes} x={170} y={-18} />
    </Card>
    <Btn name="worship" node={self.btnWorship} form="l" text="膜拜" onTap={self.worship}>
      <Dot id={RId.Arena_WZZB_Mobai} x={104} y={28} />
    </Btn>
  </DialogPage>
));
