import { LaunchParams } from '@/data/LaunchParams';
import textStyles from '@/game/view/common/textStyles.json';
import { Button, ClassUtils, TextStyles } from '@/qj/engine';
import { BreatheEffectScript } from '@/qj/view/common/BreatheEffectScript';
import { ClickEffectScript } from '@/qj/view/common/ClickEffectScript';
import { ExtList } from '@/qj/view/common/ExtList';

/** The stage as it is built, and what every layout may name. A feature's own classes are registered with its layouts. */
export class StageConfig {
  static readonly width = 750;
  static readonly height = 1334;
  static readonly scaleMode = 'fixedheight';
  static readonly screenMode = 'vertical';
  static readonly alignV = 'middle';
  static readonly alignH = 'center';
  static readonly startScene = 'ui/mainCity/MainCityView.scene';
  static readonly sceneRoot = '';
  static readonly debug = false;
  static readonly stat = false;
  static readonly physicsDebug = false;
  static readonly exportSceneToJson = true;
  /** The city's grass, until a slow line has brought what stands there. */
  static readonly background = '#8CCB5E';

  /** Only the app shell knows some notches. */
  static get topHeight() {
    return Number(LaunchParams._url.deviceInfo?.topHeight) || 0;
  }
  static get bottomHeight() {
    return Number(LaunchParams._url.deviceInfo?.bottomHeight) || 0;
  }

  static init() {
    ClassUtils.regClass('qj/view/common/ClickEffectScript', ClickEffectScript);
    ClassUtils.regClass('qj/view/common/BreatheEffectScript', BreatheEffectScript);
    ClassUtils.regClass('qj/view/common/ExtList', ExtList);
    TextStyles.register(textStyles);
    Button.styleFor = height => (height >= 100 ? 'btnLarge' : height >= 80 ? 'btnMedium' : 'btnSmall');
    Button.graySkin = skin => skin.replace(/^btn-.*/, 'btn-grey');
  }
}

StageConfig.init();
