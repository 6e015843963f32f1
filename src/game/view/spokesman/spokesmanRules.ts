/** Friends who can get a packet each day, and people who can be punished. */
export const FRIEND_PACKETS = 10;
export const PUNISHMENTS = 2;
export const HOURS_PUNISHED = 2;
