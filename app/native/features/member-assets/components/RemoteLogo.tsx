import {type ReactNode, useState} from 'react';
import {Image} from 'react-native';

type Props = {
  uri?: string | null;
  size: number;
  /** Shown if the logo is missing or fails to load. */
  fallback?: ReactNode;
};

export function RemoteLogo({uri, size, fallback = null}: Props) {
  const [failed, setFailed] = useState('');
  if (!uri || uri === failed) return fallback;
  return (
    <Image
      source={{uri}}
      resizeMode="contain"
      onError={() => setFailed(uri)}
      style={{width: size, height: size, borderRadius: size / 2}}
    />
  );
}
