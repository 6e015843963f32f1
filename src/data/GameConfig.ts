import { eWebsiteType } from '@/data/const/features';

/** What a build for a channel sets. Addresses are empty where a channel has no such service. */
export class GameConfig {
  static designWidth = 750;
  static designHeight = 1334;
  static viewWidth = 750;
  static viewHeight = 1334;
  static frameRate = 60;
  /** In frames. */
  static frameLoopDelay = 1;
  static debugEntity = true;
  static defaultTTF = 'hky';
  static defaultSize = 22;
  /** The remote configuration, once it has arrived. */
  static gameConfigInfo: Record<string, unknown> | null = null;
  /** Milliseconds between two heart-beats. */
  static heartBeat = 30000;

  static enableNotice = true;
  static enableGuide = true;
  static enableFightLog = false;
  static openRegister = false;
  /** The build is being looked at by a store. */
  static isAudit = false;

  static websiteType = eWebsiteType.internal;
  static channelPackage = 'vqtn01';
  static smallChannelSimpleName = 'vqtn01';
  static productVersion = 'test';
  static VersionName = '4.19.1';
  /** Logos and publication numbers by channel package. */
  static logoDict: Record<string, string> = {};
  static isbnDict: Record<string, string> = {};

  /** Whether the game server is reached through a secure socket. */
  static isWss = false;
  static serviceUrl = '';
  static partitionUrl = '';
  static partitionKey = '';
  static noticeUrl = '';
  static playerNameUrl = '';
  static wordCheckUrl = '';
  static fanKuiUrl = '';
  static rollNoticeUrl = '';
  static rollUrl = '';
  static checkUserLoginUrl = '';
  static payChargingUrl = '';
  static logUrl = '';
  static abTestConfigUrl = '';
  static abTestUserGroupUrl = '';
  static abTestUserActionUrl = '';
  static fraudKey = '';

  /** Management servers, with their scheme. */
  static releaseServerUrl = '';
  static outerTestServerUrl = '';

  /** Hosts of the resources by region and channel, some with a folder, without a scheme. */
  static releaseUrl = '';
  static outTestUrl = '';
  static outTestTbCnUrl = '';
  static outTestTbCnUrl2 = '';
  static releaseTbCnUrl = '';
  static releaseTbCIosUrl = '';
  static outTestKrUrl = '';
  static releaseKrUrl = '';
  static outTestTbHkUrl = '';
  static releaseTbHkUrl = '';
  static releaseTbHkIosUrl = '';
  static outTestQeHkUrl = '';
  static outTestIosQeHkUrl = '';
  static releaseQeHkUrl = '';
}
