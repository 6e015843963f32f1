/** Nodes that the tutorial can point at. Screens expose them with `setGuideUI`; the tables name them by these numbers. */
export enum CGuideUid {
  /** The first shop on the city map. */
  uid1 = 1,
  /** Claims the main task in the city. */
  uid2 = 2,
  /** Hires workers in a shop. */
  uid3 = 3,
  /** Leads from a shop back to the city. */
  uid4 = 4,
  /** The fountain, where taps bring coins. */
  uid5 = 5,
  /** The celebration in the city. */
  uid6 = 6,
  /** The way from home to the manor. */
  uid7 = 7,
  /** Arranges the manor. */
  uid8 = 8,
  /** The first piece of furniture to choose. */
  uid9 = 9,
  /** Puts the piece down. */
  uid10 = 10,
  /** Begins the celebration. */
  uid11 = 11,
  /** Buys a shop. */
  uid18 = 18,
  /** Extends a shop. */
  uid19 = 19,
  /** Closes the sight of a collected suit. */
  uid33 = 33,
  /** Starts a bargain battle. */
  uid64 = 64,
  /** Invests in the second offer of the investment screen. */
  uid66 = 66,
  /** Invests in an investment stage. */
  uid79 = 79,
  /** Raises the identity. */
  uid86 = 86,
  /** Leads to the second street of the city. */
  uid101 = 101,
  /** The house of the arena there. */
  uid102 = 102,
  /** Challenges an opponent whom the player can beat. */
  uid103 = 103,
  /** The way home. */
  uid111 = 111,
  /** Lets the dressing room suggest a look. */
  uid112 = 112,
  /** Saves the look. */
  uid113 = 113,
  /** The way from there to the dressing room. */
  uid114 = 114,
  /** The red packets in the city. */
  uid121 = 121,
  /** The page with those that the player can hand out. */
  uid122 = 122,
  /** Hands out the first one. */
  uid123 = 123,
  /** The way from the dressing room to the fashion competition. */
  uid131 = 131,
  /** Takes part in it. */
  uid132 = 132,
  /** The way to the workshop. */
  uid133 = 133,
  /** The first suit to make there. */
  uid134 = 134,
  /** The way to the guilds. */
  uid141 = 141,
  /** Joins any guild that asks nothing. */
  uid142 = 142,
  /** The way to the partners. */
  uid151 = 151,
  /** The strongest of them. */
  uid152 = 152,
  /** Raises his level. */
  uid153 = 153,
  /** The house of the pets in the second street. */
  uid161 = 161,
  /** The first egg there. */
  uid162 = 162,
  /** The garage in the street. */
  uid171 = 171,
  /** Builds a vehicle. */
  uid172 = 172,
  /** Builds the first vehicle of the list. */
  uid173 = 173,
  /** The gate of the silk road in the street. */
  uid191 = 191,
  /** The exchange. */
  uid192 = 192,
  /** The first good there. */
  uid193 = 193,
  /** The factory in the street. */
  uid211 = 211,
  /** Sends people out to buy. */
  uid212 = 212,
  /** The way from the partners to the guards of the zodiac. */
  uid221 = 221,
  /** Lights a star. */
  uid222 = 222,
}
