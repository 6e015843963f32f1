/** Letters of the line that a player writes on his card. */
export const DECLARATION_LENGTH = 30;
