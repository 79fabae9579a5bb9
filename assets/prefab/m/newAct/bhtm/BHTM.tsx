import { art, BIG, BigPage, Btn, Card, Check, COLOR, Plate, place, Row, Scroll, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { BHTM } from '#s/m/newAct/bhtm/v/BHTM';
import cell, { CELL_ROOM } from './com/BHTMIt';

const SMALL = { form: 's', width: 116 } as const;

export default view(BHTM, (self) => (
  <BigPage
    name="BHTM"
    grows="head"
    gap={8}
    over={[place(cell, { node: self.cell, active: false }), <node name="topUi" node={self.topUi} zIndex={9} />]}
  >
    <ActivityHead rules ref={self.head} src="i/com/vista/ember" size={[BIG.width, 306]}>
      <Plate solid size={[170, 46]} x={-220} y={34}>
        <Text name="floor" ref={self.l_Stage} role="title" fontSize={28} />
      </Plate>
      <Btn name="btn_Prev" {...SMALL} tone="paper" text="奖励预览" x={-220} y={-36} onTap={self.preview} />
      <Btn name="btnOdd" {...SMALL} tone="paper" text="概率" x={-220} y={-92} onTap={self.showOdds} />
      <Plate solid size={[190, 216]} y={-14}>
        <Text role="light" text="本层终极大奖" y={84} />
        {tappable(
          <sprite name="btn_Add" node={self.btn_Add} src="i/com/b/zbbg_bai" size={[110, 110]} y={6}>
            <sprite src={art('round-plus')} size={[60, 60]} />
          </sprite>,
          { onTap: self.choose },
        )}
        <ItemRow name="grand" node={self.n_Prop} side={100} size={[100, 100]} y={14} active={false} />
        <Btn name="btn_Change" node={self.btn_Change} {...SMALL} text="更换" y={-74} onTap={self.chooseAgain} />
      </Plate>
      {tappable(
        <node name="btn_Bag" node={self.btn_Bag} size={[84, 84]} x={220} y={20}>
          <sprite src="i/m/bag/itIcon/503" size={[72, 72]} />
          <Text role="light" text="收益仓库" y={-48} />
        </node>,
        { onTap: self.openStore },
      )}
      <Btn
        name="linktoBtn"
        node={self.linktoBtn}
        {...SMALL}
        tone="jade"
        label={{ ref: self.linkName }}
        x={220}
        y={-92}
        onTap={self.goToLinked}
      />
    </ActivityHead>
    <Card deep name="board" size={[BIG.width, 5 * CELL_ROOM + 30]}>
      <Scroll grid name="cells" content={self.scr_Cont} size={[BIG.width, 5 * CELL_ROOM + 14]} gap={0} />
    </Card>
    <Card size={[BIG.width, 84]}>
      <Row height={40} gap={6} x={-150}>
        <Text text="每次消耗" />
        <sprite ref={self.item_Icon} size={[34, 34]} />
        <Text name="cost" ref={self.item_Num} role="number" />
      </Row>
      <Check name="auto" ref={self.auto_Choose} text="自动开启" color={COLOR.text} x={170} onChange={self.flipAuto} />
    </Card>
  </BigPage>
));
