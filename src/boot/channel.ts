import { GameConfig } from '@/data/GameConfig';
import { version } from '../../package.json';

/** The build for browsers: it finds every service where its page came from. */
export function useBrowserChannel() {
  const site = new URL('service/', document.baseURI).href;
  Object.assign(GameConfig, {
    productVersion: version,
    isWss: location.protocol === 'https:',
    serviceUrl: site,
    partitionUrl: `${site}servers`,
    checkUserLoginUrl: `${site}login`,
    noticeUrl: `${site}notices`,
    rollNoticeUrl: `${site}notices`,
    wordCheckUrl: `${site}words`,
    payChargingUrl: `${site}pay`,
    fanKuiUrl: `${site}feedback`,
    logUrl: `${site}log`,
  });
}
