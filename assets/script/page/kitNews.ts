import type { KitNews } from './kit';
import { page } from './page';

/** The function through which the platform kit speaks. It may be called before the engine is there. */
export function jmSwitchCall({ type, params }: KitNews): void {
  switch (type) {
    case 'iSwitch':
      if (params === 0 || params === '0') page.SDK_On_Game_Hide?.();
      else page.SDK_On_Game_Show?.();
      break;
    case 'veskNews':
      if (!page.SDK_On_Game_veskNews) break;
      page.SDK_On_Game_veskNews_state = params;
      page.SDK_On_Game_veskNews();
      break;
    case 'getMemoryDataCallBack':
      page.getMemoryDataCallBack?.(params);
      break;
    case 'musicStart':
      if (Number.parseInt(String(params), 10) === 1) resumeSound();
      break;
  }
}

/** A system dialog of the channel's page silences the game until someone resumes its sound. */
function resumeSound(): void {
  if (!page.getAudioContext) {
    console.error('musicStart1:');
    return;
  }
  const context = page.getAudioContext();
  if (!context) {
    console.error('musicStart2:', context);
  } else if (context.state === 'suspended' || context.state === 'interrupted') {
    context.resume();
    console.log('musicStart resume()');
  }
}
