import { art, BigPage, Btn, Card, Picture, Row, Text, tappable, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { Picker } from '#prefab/com/pet/picker';
import { PetSzh } from '#s/m/pet/v/recycle/PetSzh';
import { EmptyHead, PetHead } from './com/parts';

const NOTE = '（星耀3-5级的神宠通过神魂道具转换）\n（星耀6-7级的神宠通过圣魂道具转换）';

export default view(PetSzh, (self) => (
  <BigPage name="PetSzh" grows="picker">
    <Picture src="i/com/top/festival" height={360}>
      <Text role="title" fontSize={52} text="神宠转换" y={128} />
      <Card name="contentShow" node={self.contentShow} size={[440, 190]} y={-30}>
        <PetHead ref={self.b_petHead} x={-120} />
        <sprite src={art('arrow')} y={14} />
        <PetHead name="target" ref={self.a_petHead} x={120} />
        {tappable(<EmptyHead name="addBtn" node={self.addBtn} text="选择目标" x={120} />, { onTap: self.chooseTarget })}
      </Card>
      <Card name="contentNull" node={self.contentNull} size={[440, 100]} y={-30}>
        <Text role="heading" text="星耀3级以上的神宠才能转换" />
      </Card>
    </Picture>
    <Text name="contentTips" text={NOTE} size={[620, 70]} />
    <Picker ref={self.picker} size={[652, 430]} empty="没有可以转换的神宠" />
    <Row gap={10} height={92}>
      <Cost ref={self.cost} />
      <Btn name="convert" text="转换" form="l" onTap={self.convert} />
    </Row>
  </BigPage>
));
