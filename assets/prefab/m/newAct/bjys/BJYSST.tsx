import { art, Card, Column, DialogPage, Rich, Text, tappable, view } from '#kit';
import { USE_COUNTS } from '#s/m/newAct/bjys/ids';
import { BJYSST } from '#s/m/newAct/bjys/v/BJYSST';

const caption = (count: number) => (count < 0 ? '每次使用全部道具' : `每次使用${count}次`);

export default view(BJYSST, (self) => (
  <DialogPage name="BJYSST" size={[650, 740]} gap={16}>
    <Column name="typeNd" node={self.typeNd} gap={12}>
      {USE_COUNTS.map((count, at) =>
        tappable(
          <Card name={`option${at}`} size={[580, 84]}>
            <Text role="heading" text={caption(count)} align="left" x={-250} />
            <sprite src={art('check-box')} size={[44, 44]} x={236} />
            <sprite name="checkmark" src={art('check-mark')} size={[40, 40]} x={236} active={false} />
          </Card>,
        ),
      )}
    </Column>
    <Card deep size={[580, 190]}>
      <Rich ref={self.ruleRichTxt} fontSize={22} width={530} align="left" x={-265} />
    </Card>
  </DialogPage>
));
