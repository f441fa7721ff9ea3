import encodeQR from 'qr';
import { useMemo } from 'react';
import { Path, Svg } from './drawing';

interface QrCodeProps {
  /** Says for a screen reader whose code this is. */
  label: string;
  text: string;
  size: number;
  color?: string;
}

/** A QR code with a transparent background. Put it on a light surface, with a margin of a tenth of its size. */
export function QrCode({ label, text, size, color = 'black' }: QrCodeProps) {
  const { path, modules } = useMemo(() => {
    // The library always draws a border, so this takes the thinnest one and cuts it off.
    const rows = encodeQR(text, 'raw', { ecc: 'medium', border: 1 });
    const squares = rows.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? [`M${x} ${y}h1v1h-1z`] : [])));
    return { path: squares.join(''), modules: rows.length - 2 };
  }, [text]);

  return (
    <Svg width={size} height={size} viewBox={`1 1 ${modules} ${modules}`} accessibilityRole="image" accessibilityLabel={`QR: ${label}`}>
      <Path d={path} fill={color} />
    </Svg>
  );
}
