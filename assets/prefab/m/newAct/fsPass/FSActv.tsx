import { art, Btn, DialogPage, Heading, Picture, Text, view } from '#kit';
import { FSActv } from '#s/m/newAct/fsPass/v/FSActv';
import { PrizeWell } from './parts';

export default view(FSActv, (self) => (
  <DialogPage name="FSActv" size={[650, 900]} gap={14}>
    <Heading name="title" label={{ ref: self.heading }} />
    <Picture name="stage" src="i/m/newAct/fsPass/stage" size={[590, 310]}>
      <sprite src={art('dais')} y={-96} scale={0.8} />
      <node name="award" node={self.nAward} y={-86} scale={0.9} />
    </Picture>
    <Text name="name" ref={self.tName} role="name" fontSize={25} lineHeight={34} width={560} />
    <Text name="tips" ref={self.tipsLabl} role="caption" fontSize={21} size={[580, 30]} />
    <PrizeWell holder={self.nItemList} height={216} />
    <Btn name="active" form="l" width={240} label={{ ref: self.price }} onTap={self.buy} />
  </DialogPage>
));
