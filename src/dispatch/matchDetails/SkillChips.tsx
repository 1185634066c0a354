import { Chip } from '#/components/Chip';
import { ChipList } from '#/components/ChipList';
import { DispatchScreenStrings } from '#/strings/DispatchScreenStrings';
import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import { SkillStrings } from '#/strings/SkillStrings';
import { format, textOrValue } from '#/strings/StringTable';
import type { VendorMatch } from '../vendors/vendorSelection';

/** Inserts the name of the category into a text such as "{0} Skills". */
export const getSkillsTitle = (text: string, { serviceCategory }: VendorMatch): string =>
  format(text, textOrValue(ServiceCategoryStrings, serviceCategory ?? '')).trim();

const shownCount = 10;

/** Shows the first skills of a vendor, and the number of the others. */
export function SkillChips({ skills }: { skills: VendorMatch['vendorSkills'] }) {
  const hiddenCount = skills.length - shownCount;
  return (
    <ChipList>
      {skills.slice(0, shownCount).map(({ id, description }) => (
        <Chip key={id} label={textOrValue(SkillStrings, description)} />
      ))}
      {hiddenCount > 0 && <Chip label={format(DispatchScreenStrings.moreSkillsButtonLabel, hiddenCount)} />}
    </ChipList>
  );
}
