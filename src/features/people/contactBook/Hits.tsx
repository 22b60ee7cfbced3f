/*
 * Draws the rows of the contact book: plain people, search results with their headings, and saved
 * cards. A search result is drawn by its `strTableType`, and people and skills share
 * `ColleagueRow` as their frame. Server texts go through `trimmed` or `orText` before they are put
 * together.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import {
  BookmarkStar,
  CallButton,
  Colleague,
  ColleagueRow,
} from '@/patterns/colleagues/ColleagueRow';
import { TintedBadge } from '@/patterns/details/Figure';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { getEmpProficiencyBgColor, getEmpProficiencyTxtColor } from '@/ui/looks/status';
import { PersonRow } from '@/ui/PersonRow';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { Ruled } from '../directory/ColleagueList';
import { GREY_TAG } from '../skills/tags';
import type { ContactBookRow, VisitingCard } from './operations';

type Props = { hit: ContactBookRow };

export const SectionHeading = ({ heading, count }: { heading: string; count: number }) => (
  <View style={styles.heading}>
    <CustomTextNew text={heading} role="heading" txtStyle={styles.title} />
    <CustomTextNew text={`Showing ${count} results`} subTxt txtSize={13} />
  </View>
);

/** While nothing is searched, every hit is a person. */
export const PlainHit = memo(({ hit }: Props) => (
  <Ruled>
    <ColleagueRow person={hit}>
      <Colleague person={hit} lines={[trimmed(hit.DesignationName), orText(hit.Phone)]} />
    </ColleagueRow>
  </Ruled>
));

/**
 * Any type but "Contact" and "Skill", a missing one included, is drawn as a person. `memo`
 * compares by identity, so a hit changed in place would not be drawn again; a change has to arrive
 * as a new object.
 */
export const Hit = memo(({ hit }: Props) => (
  <Ruled>
    {hit.strTableType === 'Contact' ? (
      <CustomTextNew text="Hello contact" txtStyle={styles.greeting} />
    ) : (
      <ColleagueRow person={hit}>
        {hit.strTableType === 'Skill' ? <Skill hit={hit} /> : <Person hit={hit} />}
      </ColleagueRow>
    )}
  </Ruled>
));

/**
 * `Hit` names this constant before it is set, which works because `Hit` runs only when rendered.
 * With an `EmployeeId` of 7 the name ends in "[ ID7 ]". The address is shown for hits of a
 * location only; otherwise the second line is empty.
 */
const Person = ({ hit }: Props) => (
  <Colleague
    person={hit}
    name={`${trimmed(hit.EmployeeName)} [ ID${orText(hit.EmployeeId)} ]`}
    lines={[
      trimmed(hit.DesignationName),
      hit.strTableType === 'Location' ? trimmed(hit.strAddress) : '',
    ]}
    photoStyle={styles.smallPhoto}
  />
);

/**
 * The level is trimmed once and then used for the chip's text and both of its colours, so stray
 * spaces cannot make them disagree.
 */
function Skill({ hit }: Props) {
  const level = trimmed(hit.strSkillProficiencyLevel);
  const colours = {
    text: getEmpProficiencyTxtColor(level),
    background: getEmpProficiencyBgColor(level),
  };
  // The skill is the title here and its owner a smaller line below, so photo, name and star are
  // laid out by hand and not by `Colleague`.
  return (
    <View style={styles.skill}>
      <TintedBadge icon="lightbulb" size={40} />
      <View style={styles.skillTexts}>
        <CustomTextNew text={trimmed(hit.strSkillName)} txtStyle={styles.skillName} />
        <View style={styles.line}>
          <CustomImageNew imageId={hit.intProfilePicFileUrlId} imgStyle={styles.tinyPhoto} />
          <CustomTextNew
            text={`${trimmed(hit.EmployeeName)} [ID${orText(hit.EmployeeId)}]`}
            txtStyle={styles.owner}
          />
          <BookmarkStar person={hit} />
        </View>
        <View style={[styles.line, styles.tags]}>
          <StatusChip text={trimmed(hit.DesignationName)} colours={GREY_TAG} />
          <StatusChip text={level} colours={colours} />
        </View>
      </View>
    </View>
  );
}

/**
 * A saved card is no colleague, so it gets neither `ColleagueRow` nor a star. `linesOf` lets only
 * cards with a mobile number through, so the call button has one to dial.
 */
export const SavedCard = ({ card: { name, designation, mobileNo } }: { card: VisitingCard }) => (
  <Ruled>
    <PersonRow
      name={orText(name)}
      lines={[orText(designation), orText(mobileNo)]}
      right={<CallButton name={name} phone={mobileNo} />}
      style={styles.card}
    />
  </Ruled>
);

/**
 * Each photo's radius is half its side, which makes it a circle. `owner` may shrink, so a long
 * name leaves room for the star, and `skillTexts` takes just the width that the badge leaves.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: -1,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: COLORS.lightGray4,
  },
  title: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  greeting: { padding: 8, fontSize: 14 },
  smallPhoto: { width: 40, height: 40, borderRadius: 20, backgroundColor: COLORS.newGray },
  tinyPhoto: { width: 20, height: 20, borderRadius: 10, backgroundColor: COLORS.newGray },
  skill: { flexDirection: 'row', gap: 12 },
  skillTexts: { flex: 1, gap: 6 },
  skillName: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  owner: { flexShrink: 1, fontSize: 13, lineHeight: 19 },
  tags: { flexWrap: 'wrap' },
  card: { paddingVertical: 10, paddingHorizontal: 8 },
});
