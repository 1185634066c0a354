import { ClipPath, Defs, G, Path, Svg } from 'react-native-svg';

/** A broken, unplugged screen. Its colours don't follow the theme. */
export function ErrorStateSVG() {
  return (
    <Svg aria-hidden width={215} height={173} viewBox="0 0 215 173" fill="none">
      <Defs>
        <ClipPath id="errorState">
          <Path d="M0 0h214.474v173H0Z" />
        </ClipPath>
      </Defs>
      <G clipPath="url(#errorState)">
        <Path
          d="M31 58C41 27 74 13 108 17c31 4 43-8 66 9 23 17 31 52 17 80-13 26-38 37-77 35-33-1-62 5-79-14C21 112 24 80 31 58Z"
          fill="#EB6A1E"
          opacity={0.12}
        />
        <Path d="M26 154.5a82 6 0 0 0 164 0 82 6 0 0 0-164 0Z" fill="#0F101A" opacity={0.08} />

        <Path d="M118 118h28l4 28h-36Z" fill="#D4D4D7" />
        <Path d="M118 118h28l1.2 8h-30.4Z" fill="#0F101A" opacity={0.15} />
        <Path d="M104 146h56a5 5 0 0 1 5 5v3H99v-3a5 5 0 0 1 5-5Z" fill="#909097" />
        <Path
          d="M86 36h92a8 8 0 0 1 8 8v66a8 8 0 0 1-8 8H86a8 8 0 0 1-8-8V44a8 8 0 0 1 8-8Z"
          fill="#5D5E68"
        />
        <Path
          d="M88 42h88a4 4 0 0 1 4 4v62a4 4 0 0 1-4 4H88a4 4 0 0 1-4-4V46a4 4 0 0 1 4-4Z"
          fill="#FFFFFF"
        />
        <Path d="M88 42h88a4 4 0 0 1 4 4v8H84v-8a4 4 0 0 1 4-4Z" fill="#F0F1F1" />
        <Path d="M91 46.25a1.75 1.75 0 1 0 0 3.5 1.75 1.75 0 0 0 0-3.5Z" fill="#E13139" />
        <Path d="M97 46.25a1.75 1.75 0 1 0 0 3.5 1.75 1.75 0 0 0 0-3.5Z" fill="#F6D06E" />
        <Path d="M103 46.25a1.75 1.75 0 1 0 0 3.5 1.75 1.75 0 0 0 0-3.5Z" fill="#D4D4D7" />
        <Path d="M150 42h26a4 4 0 0 1 4 4v62a4 4 0 0 1-4 4h-58Z" fill="#0F101A" opacity={0.04} />

        <Path
          d="M112 70l8 8m0-8l-8 8M144 70l8 8m0-8l-8 8M121 96c3-6 19-6 22 0"
          stroke="#0F101A"
          strokeWidth={2.5}
          strokeLinecap="round"
        />
        <Path d="M104 83a5 3 0 1 0 0 6 5 3 0 0 0 0-6ZM160 83a5 3 0 1 0 0 6 5 3 0 0 0 0-6Z" fill="#F6B8B0" />

        <Path
          d="M99 151C74 152 62 142 70 130s-8-24-24-12"
          stroke="#0F101A"
          strokeWidth={3}
          strokeLinecap="round"
        />
        <G transform="rotate(-38 40 122)">
          <Path d="M34 114h10a6 6 0 0 1 0 16H34a3 3 0 0 1-3-3v-10a3 3 0 0 1 3-3Z" fill="#EB6A1E" />
          <Path d="M31 122h18a8 8 0 0 1-5 8H34a3 3 0 0 1-3-3Z" fill="#0F101A" opacity={0.15} />
          <Path d="M31 118h-7M31 126h-7" stroke="#5D5E68" strokeWidth={2.5} strokeLinecap="round" />
        </G>
        <Path
          d="M17 127l-6-1M18.5 134.5l-5 4M25 139l-1 6"
          stroke="#F6D06E"
          strokeWidth={2.5}
          strokeLinecap="round"
        />
      </G>
    </Svg>
  );
}
