import { Btn, COLOR, Column, Plate, Rich, view } from '#kit';
import { Banner, CloseHint, Hanging, Rays, Sheet, TapVeil, TITLE_Y } from '#prefab/com/batRst/parts';
import { TTBOvr } from '#s/m/boss/v/ttBoss/bar/TTBOvr';

export default view(TTBOvr, (self) => (
  <node name="TTBOvr">
    <TapVeil onTap={self.colse} />
    <Rays />
    <Hanging>
      <Sheet>
        <Plate solid size={[570, 236]}>
          <Column gap={18}>
            {[self.currLab, self.firstLab, self.myTmLab, self.myTmRkLab].map((line) => (
              <Rich ref={line} fontSize={24} color={COLOR.light} width={530} />
            ))}
          </Column>
        </Plate>
        <Btn name="close" form="l" width={270} label={{ ref: self.closeLab }} onTap={self.colse} />
      </Sheet>
      <CloseHint text="点击空白处关闭" />
    </Hanging>
    <Banner text="挑战结束" y={TITLE_Y} />
  </node>
));
