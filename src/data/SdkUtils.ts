import { GameConfig } from './GameConfig';

/** Settings of the channel for which the client was built. */
export class SdkUtils {
  static readonly INIT_SDK_NAME = 'tbCn';
  static readonly productCode = 'star-city';
  static basePath = '';
  static basePathAudit = '';
  static packageName = '';
  static versionName = '';

  /** Stores do not want to see the entries to payment. */
  static get hideRecharge() {
    return GameConfig.isAudit;
  }
}
