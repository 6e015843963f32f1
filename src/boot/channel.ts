import { GameConfig } from './GameConfig';

/** The browser build finds every service where its page came from. */
export function useServicesOfPage() {
  const site = new URL('service/', document.baseURI).href;
  Object.assign(GameConfig, {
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
