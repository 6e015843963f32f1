/** Names that the log service knows: events, and screens that other code asks for by name. */
export const LogEventConst = {
  MAIN_CITY_VIEW: 'MainCityView',
  /** A stage of the way into the city. */
  LOGIN: 'login',
  /** A screen opened or closed. */
  VIEW: 'view',
} as const;
