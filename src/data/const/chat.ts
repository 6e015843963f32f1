/** Sizes of the chat screens, in design pixels. */
export const DESIGN_PRIVATE_HEIGHT = 172;
export const BUBBLE_ONE_HEIGHT = 80;
export const OFFSET_ONE_HEIGHT = DESIGN_PRIVATE_HEIGHT - BUBBLE_ONE_HEIGHT;
export const DESIGN_PRIVATE_WIDTH = 340;
export const DESIGN_BUBLLE_WIDTH = 421;
export const OFFSET_BUBLLE_WIDTH = DESIGN_PRIVATE_WIDTH - DESIGN_BUBLLE_WIDTH;
export const DESIGN_HTML_WIDTH = 336;
export const OFFSET_HTML_WIDTH = DESIGN_PRIVATE_WIDTH - DESIGN_HTML_WIDTH;
export const CHAT_CONTAINER_WIDTH = 720;
export const CHAT_ITEM_COMMON = 628;
export const CHAT_CONTAINER_HEIGHT = 723;

export const CHAT_PICK_LEN = 24;

/** The chat bubble of a player who chose none. */
export const DEFAULT_BUBBLE = 1800001;
/** The frame of who chose none. Up to this id there is nothing but the common one. */
export const PLAIN_FRAME = 1700001;

export enum eCHAT_WIN {
  PRE = 0,
  WIN = 1,
}

export enum eChatFilterMsgShowType {
  None = 0,
  Story = 1,
}
