/** Ends the login; its message is what the player reads, none where he has read it already. */
export class LoginFault extends Error {}
