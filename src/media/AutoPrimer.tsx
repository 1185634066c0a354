import { useEffect } from 'react';
import type { PermissionKind } from '#/platform/permissions';
import { useHandlePermission } from './PermissionProvider';

type Props = {
  primer: PermissionKind;
  onGrant?(): unknown;
  onDeny?(): unknown;
  /** Whether the permission was already requested. The owner keeps this, so that each visit asks only once. */
  onceToken: boolean;
  setOnceToken(): void;
};

const ignore = () => {};

/** Asks for a permission as soon as it is rendered. */
export function AutoPrimer({ primer, onGrant = ignore, onDeny = ignore, onceToken, setOnceToken }: Props) {
  const handlePermission = useHandlePermission();

  useEffect(() => {
    if (onceToken) return;
    setOnceToken();
    void handlePermission(primer, onGrant, onDeny);
  }, [onceToken]);

  return null;
}
