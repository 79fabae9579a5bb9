import { Sprite } from '#engine';
import {
  art,
  Bar,
  BIG,
  BigPage,
  Btn,
  Column,
  Picture,
  Plate,
  picture,
  place,
  Scroll,
  Text,
  tappable,
  use,
  view,
} from '#kit';
import { Head } from '#prefab/com/widgets';
import { EvlItm } from '#s/m/player/info/v/compare/EvlItm';
import { PEvlPn } from '#s/m/player/info/v/compare/PEvlPn';
import DetailRow from '../com/EvDtIt';

const category = view(EvlItm, (self) =>
  place(
    <Column name="EvlItm" width={BIG.width} padding={[0, 10]} gap={0}>
      <node name="totals" size={[BIG.width, 88]}>
        <Text name="title" ref={self.title} role="heading" fontSize={30} y={20} />
        <Btn name="btnUp" node={self.btnUp} text="提升" form="s" width={104} x={-252} y={20} onTap={self.jump} />
        {tappable(
          <node name="btnOP" node={self.btnOP} size={[150, 48]} x={236} y={20}>
            <Text ref={self.opLab} color="#1b7f86" fontSize={20} x={-14} />
            <node node={self.imgBtn} x={52}>
              <sprite src={art('arrow')} angle={-90} scale={0.6} />
            </node>
          </node>,
          { onTap: self.fold },
        )}
        <Bar name="self" ref={self.selfP} label={{}} size={[296, 28]} x={-156} y={-24} />
        <Bar name="other" ref={self.othP} label={{}} size={[296, 28]} x={156} y={-24} tone="red" />
      </node>
      <Column name="detalN" node={self.detalN} width={620} gap={0} active={false}>
        {DetailRow}
      </Column>
    </Column>,
    { with: [use(Sprite, { sizeMode: 'custom', spriteFrame: picture(art('frame-card')) })] },
  ),
);

export default view(PEvlPn, (self) => (
  <BigPage name="PEvlPn" grows="list">
    <Picture src="i/m/player/info/card" height={190}>
      <Text role="title" fontSize={56} text="对比" />
      {[-190, 190].map((x, at) => (
        <node x={x}>
          <Head ref={self.heads[at]} side={108} y={22} />
          <Plate solid size={[190, 36]} y={-60}>
            <Text ref={self.names[at]} role="light" color={at ? '#ffb0a0' : '#9ff0dc'} size={[176, 30]} />
          </Plate>
        </node>
      ))}
    </Picture>
    <Scroll size={[BIG.width, 796]}>
      <Column name="categories" node={self.list} width={BIG.width} active={false}>
        {category}
      </Column>
    </Scroll>
  </BigPage>
));
