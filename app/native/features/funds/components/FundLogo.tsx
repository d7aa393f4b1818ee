import {Image} from 'expo-image';
import {useState} from 'react';
import {DefaultAMC} from '#/components/icons/DefaultAMC';

/** A fund house's picture, or a neutral one where it has none or it can't be loaded. */
export function FundLogo({uri, size = 36}: {uri?: string | null; size?: number}) {
  // Keeps the address that failed, as a long list uses this logo for one fund after another.
  const [broken, setBroken] = useState<string>();
  if (!uri || uri === broken) return <DefaultAMC width={size} height={size} />;
  return (
    <Image
      source={{uri}}
      recyclingKey={uri}
      contentFit="contain"
      alt=""
      onError={() => setBroken(uri)}
      style={{width: size, height: size, borderRadius: 6}}
    />
  );
}
