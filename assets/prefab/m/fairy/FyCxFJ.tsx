import { Btn, Check, DialogPage, Row, Tabs, view } from '#kit';
import { getDarkNamecolor, getQualityName } from '#m/uts/colors';
import { PickGrid } from '#prefab/com/pickYield';
import { FyCxFJ, TICKED_QUALITIES } from '#s/m/fairy/v/gear/FyCxFJ';

export default view(
  FyCxFJ,
  (self) => (
    <DialogPage name="FyCxFJ" size={[700, 960]} gap={8}>
      <Tabs
        name="kinds"
        texts={['装备', '符石']}
        tabWidth={180}
        refs={[self.kindTabs[0], self.kindTabs[1]]}
        onChange={self.onKind}
      />
      <PickGrid ref={self.pick} height={680} />
      <Row name="qualities" gap={4}>
        {TICKED_QUALITIES.map((quality, at) => (
          <Check
            name={`quality${quality}`}
            text={`${getQualityName(quality)}品`}
            color={getDarkNamecolor(quality)}
            ref={self.toggleList[at]}
            onChange={self.onToggle}
          />
        ))}
      </Row>
      <Btn name="btnBreak" node={self.takeButton} form="l" text="分解" onTap={self.submit} />
    </DialogPage>
  ),
  { title: '分解' },
);
