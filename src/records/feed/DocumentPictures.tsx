import { Path, Svg } from 'react-native-svg';

const page = 'M0.4 1h45.2v62H0.4Z';

/** Returns the path for some of the 18 rows in the picture of a table. Every sixth row is a heading. */
const getRows = (isWanted: (row: number) => boolean) =>
  Array.from({ length: 18 }, (_, row) => row)
    .filter(isWanted)
    .map((row) => `M5 ${17 + row * 2.4}h18m6 0h4m3 0h5`)
    .join('');

const headings = getRows((row) => row % 6 === 0);
const entries = getRows((row) => row % 6 !== 0);

/** A small picture of an invoice. */
export function ActivityFeedInvoiceSVG() {
  return (
    <Svg aria-hidden width={46} height={64} viewBox="0 0 46 64" fill="none">
      <Path d={page} fill="#FFFFFF" />
      <Path d="M35 5h2.6v5H35ZM38.4 5H41v2.4h-2.6Z" fill="#FD4C00" />
      <Path d="M5 6h13M5 9h9M5 12h11" stroke="#000000" strokeOpacity={0.3} />
      <Path d={headings} stroke="#000000" strokeOpacity={0.4} />
      <Path d={entries} stroke="#000000" strokeOpacity={0.1} />
    </Svg>
  );
}

/** A small picture of a quote: a few lines and the total price. */
export function ActivityFeedQuoteImage() {
  return (
    <Svg aria-hidden width={46} height={64} viewBox="0 0 46 64" fill="none">
      <Path d={page} fill="#FFFFFF" />
      <Path d="M5 7h16M5 11h10" stroke="#000000" strokeOpacity={0.4} strokeWidth={1.5} />
      <Path
        d="M5 20h24m7 0h5M5 24h20m11 0h5M5 28h24m7 0h5M5 32h17m14 0h5"
        stroke="#000000"
        strokeOpacity={0.15}
      />
      <Path d="M5 41h36v14H5Z" fill="#EAF1FB" />
      <Path d="M9 48h10m10 0h8" stroke="#0058CA" strokeWidth={2} />
    </Svg>
  );
}
