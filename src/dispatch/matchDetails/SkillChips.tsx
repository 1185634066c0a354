import { Chip } from '#/components/Chip';
import { ChipList } from '#/components/ChipList';
import { DispatchScreenStrings } from '#/strings/DispatchScreenStrings';
import { SkillStrings } from '#/strings/SkillStrings';
import { format, textOrValue } from '#/strings/StringTable';
import type { VendorMatch } from '../vendors/vendorSelection';

const shownCount = 10;

/** What a vendor can do: the first of it, and how much more there is. */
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
