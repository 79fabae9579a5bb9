import { art, Btn, Card, Check, DialogPage, Row, Scroll, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import type { ActSelRw } from '#s/m/newAct/com/v/choice/ActSelRw';
import type { SelRwd } from '#s/m/newAct/com/v/choice/SelRwd';

export function choiceDialog(dialog: typeof ActSelRw | typeof SelRwd, name: string) {
  return view(dialog as typeof ActSelRw, (self) => (
    <DialogPage
      name={name}
      size={[650, 620]}
      over={
        <node name="template" node={self.itemPre} size={[128, 156]} active={false}>
          <ItemCell name="prop" named y={8} />
          <sprite name="sel" src={art('cell-chosen')} size={[102, 102]} y={23}>
            <sprite src={art('check-mark')} scale={1.3} x={38} y={38} />
          </sprite>
        </node>
      }
    >
      <Scroll content={self.content} grid gap={10} size={[590, 380]} inset={14} ground={<Card deep />} />
      <Check name="tog" ref={self.tog} text="隐藏已拥有" onChange={self.hideOwned} />
      <Row gap={40} height={66}>
        <Btn name="deTips" tone="jade" text="查看详情" onTap={self.showTip} />
        <Btn name="selBtn" text="确定" onTap={self.confirmChoice} />
      </Row>
    </DialogPage>
  ));
}
