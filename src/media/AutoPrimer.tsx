import { useEffect } from 'react';
import type { PermissionKind } from '#/platform/permissions';
import { useHandlePermission } from './PermissionProvider';

type Props = {
  primer: PermissionKind;
  onGrant?(): unknown;
  onDeny?(): unknown;
  /** False until the owner has asked; the owner keeps it, so that one visit asks once. */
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
