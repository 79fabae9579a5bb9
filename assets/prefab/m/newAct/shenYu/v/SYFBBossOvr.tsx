import { Btn, Card, Column, Picture, Rich, view } from '#kit';
import { Hanging, Sheet, TapVeil, TITLE_Y } from '#prefab/com/batRst/parts';
import { SYFBBossOvr } from '#s/m/newAct/shenYu/dungeon/v/results/SYFBBossOvr';

const LINE = { width: 540, lineHeight: 34, fontSize: 23, color: '#fff4d6' } as const;

export default view(SYFBBossOvr, (self) => (
  <node name="SYFBBossOvr">
    <TapVeil onTap={self.close} />
    <Hanging>
      <Sheet>
        <Picture src="i/com/top/storm" size={[590, 200]} />
        <Card deep size={[590, 170]} color="#5b3a28">
          <Column gap={12}>
            <Rich name="currLab" ref={self.currLab} {...LINE} />
            <Rich name="firstLab" ref={self.firstLab} {...LINE} />
            <Rich name="myTmRkLab" ref={self.myTmRkLab} {...LINE} />
          </Column>
        </Card>
        <Btn name="closeBtn" form="l" text="关闭" onTap={self.close} />
      </Sheet>
    </Hanging>
    <node name="aniBox" node={self.aniBox} y={TITLE_Y} />
  </node>
));
