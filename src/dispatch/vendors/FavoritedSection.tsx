import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';

type Props = {
  favoritedBrands: readonly { id: string; name: string }[] | undefined;
  numberOfBrandShown: number;
};

/** Some of the brands that like to work with a vendor. */
export function FavoritedSection({ favoritedBrands, numberOfBrandShown }: Props) {
  if (!favoritedBrands) return null;
  return (
    <Column gap={4}>
      {favoritedBrands.slice(0, numberOfBrandShown).map(({ id, name }) => (
        <Typography key={id} role="body-small">
          {name}
        </Typography>
      ))}
      {favoritedBrands.length > numberOfBrandShown && (
        <Typography role="label-small" color="subdued">
          + others
        </Typography>
      )}
    </Column>
  );
}
