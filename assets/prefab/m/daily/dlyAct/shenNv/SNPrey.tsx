import { Btn, Card, DialogPage, Rich, Text, view } from '#kit';
import { SNPrey } from '#s/m/daily/v/escort/SNPrey';
import { Price } from '../../parts';
import { WIDTH } from './pieces';

export default view(SNPrey, (self) => (
  <DialogPage name="SNPrey" size={[650, 600]}>
    {['初级祈福', '中级祈福', '高级祈福'].map((name, index) => (
      <Card name={`blessing${index + 1}`} node={self.QfList[index]} size={[WIDTH, 146]}>
        <sprite src={`i/m/daily/dlyAct/shenNv/img_shennv_nvwaqifu_${index + 1}`} scale={1.3} x={-220} />
        <Text role="heading" text={name} align="left" x={-148} y={40} />
        <Rich name="Rich1" align="left" x={-148} />
        <Rich name="Rich2" align="left" x={-148} y={-36} />
        <Price x={196} y={38} />
        <Btn name="BtnPrey" text="祈福" width={150} x={196} y={-18} />
        <Text name="SpritePrey" role="heading" color="#12a710" text="已祈福" x={196} />
      </Card>
    ))}
  </DialogPage>
));
