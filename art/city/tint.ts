/** Mixes a colour with black (-1 to 0) or white (0 to 1). */
export function tint(color: string, amount: number) {
  const value = Number.parseInt(color.slice(1), 16);
  const channels = [value >> 16, (value >> 8) & 255, value & 255].map(channel => {
    const mixed = amount < 0 ? channel * (1 + amount) : channel + (255 - channel) * amount;
    return Math.round(mixed).toString(16).padStart(2, '0');
  });
  return `#${channels.join('')}`;
}
