/** What a player comes to a shop for. */
export enum IndustryPart {
  extension = 'extension',
  appointment = 'appointment',
  decorate = 'decorate',
}
