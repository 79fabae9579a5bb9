import { art, BIG, BigPage, Btn, Card, Plate, place, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { XYItem } from '#s/m/newAct/annive/v/XYItem';
import { ZNXY } from '#s/m/newAct/annive/v/ZNXY';

type Ref = NonNullable<Parameters<typeof view<XYItem>>[2]>['ref'];

function slot(name: string, ref: Ref, x: number, y: number) {
  const wish = view(
    XYItem,
    (self) => (
      <node name={name} size={[150, 190]}>
        <sprite name="picture" ref={self.picture} size={[150, 190]} />
        {tappable(
          <node name="add" size={[110, 110]} y={-16}>
            <sprite name="plus" node={self.plus} src={art('round-plus')} size={[58, 58]} />
          </node>,
          { onTap: self.choose },
        )}
        <ItemCell name="item" node={self.item} side={88} y={-16} active={false} />
        <sprite name="got" node={self.got} src={art('seal-claimed')} scale={0.8} y={-16} active={false} />
        <Plate solid size={[112, 34]} y={-84}>
          <Text ref={self.caption} role="light" fontSize={20} text="许下心愿" />
        </Plate>
      </node>
    ),
    { ref },
  );
  return place(wish, { x, y });
}

export default view(ZNXY, (self) => (
  <BigPage name="ZNXY" grows="head" gap={10}>
    <ActivityHead rules ref={self.head} src="i/m/newAct/annive/grove" size={[BIG.width, 820]}>
      <node name="grove" size={[640, 740]} pin={{ bottom: 20 }}>
        <sprite src={art('dais')} scale={1.2} y={-290} />
        <sprite name="tree" src="i/m/newAct/annive/tree" size={[640, 640]} y={26} />
        {slot('slot1', self.slot1, -196, 216)}
        {slot('slot2', self.slot2, 196, 216)}
        {slot('slot3', self.slot3, -196, -24)}
        {slot('slot4', self.slot4, 196, -24)}
      </node>
    </ActivityHead>
    <Card size={[BIG.width, 150]}>
      <Text name="note" ref={self.note} role="caption" y={46} />
      <Btn name="btnGet" node={self.btnGet} form="l" label={{ ref: self.getTxt }} y={-18} onTap={self.receive} />
    </Card>
  </BigPage>
));
