import { art, Btn, Card, DialogPage, Picture, Plate, Row, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { WshRIt } from '#s/m/newAct/fndBao/v/wish/WshRIt';
import { WshRwd } from '#s/m/newAct/fndBao/v/wish/WshRwd';

const cell = view(WshRIt, (self) =>
  tappable(
    <node name="WshRIt" size={[104, 136]}>
      <sprite name="chosen" node={self.sltSp} src={art('cell-chosen')} size={[100, 100]} y={13} active={false} />
      <ItemCell ref={self.itemNd} side={88} named />
      <sprite ref={self.typeSp} scale={0.8} x={-26} y={52} />
    </node>,
    { onTap: self.pick },
  ),
);

export default view(WshRwd, (self) => (
  <DialogPage name="WshRwd" size={[650, 860]} gap={10}>
    <Picture src="i/com/vista/moon" size={[590, 320]}>
      <sprite src={art('dais')} scale={0.8} y={-96} />
      <node node={self.figure} y={-84} scale={0.9} />
      <Plate solid size={[220, 42]} pin={{ top: 12, left: 12 }}>
        <Text ref={self.wishName} role="light" size={[200, 32]} />
      </Plate>
      <Row node={self.skills} gap={6} height={76} anchor={[1, 0.5]} x={284} y={-108} />
    </Picture>
    <VirtualList
      ref={self.list}
      render={self.renderCell}
      item={cell}
      lanes={5}
      size={[590, 310]}
      gap={6}
      inset={12}
      ground={<Card deep />}
    />
    <Btn name="confirmWish" form="l" text="许下心愿" onTap={self.confirmWish} />
  </DialogPage>
));
