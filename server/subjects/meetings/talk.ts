/*
 * Answers the requests about a meeting's discussion, its raised hands and its ratings. Reads get
 * the meeting from ofMeeting and shape world records into rows, while writes run inside acting,
 * hand the caller and the request's values to the world functions and return a sentence. Texts,
 * recordings and hands come back in one discussion list, told apart by their kind.
 */
import { by } from '../../core/operations';
import {
  decideHand,
  discussionOf,
  postRecording,
  postText,
  raiseHand,
  type Entry,
} from '../../world/meetings/discussion';
import { meetingFor } from '../../world/meetings/meetings';
import { rate, ratingsOf } from '../../world/meetings/ratings';
import { sum, twoDecimals } from '../../world/sums';
import type { World } from '../../world/world';
import { acting, type Subject } from '../subject';
import { ofMeeting } from './meetings';
import { asAttendee } from './wire';

/**
 * Keyed by the kind of an entry, so that entryRow can spread the matching pair into its row. A
 * hand has the same type name as a text, and only its id 3 tells them apart.
 */
const TYPES = {
  text: { discussionTypeId: 1, discussionType: 'Text' },
  recording: { discussionTypeId: 2, discussionType: 'Document' },
  hand: { discussionTypeId: 3, discussionType: 'Text' },
};

function entryRow(world: World, entry: Entry) {
  const { attendeeName, attendeeImageId } = asAttendee(world, entry.by);
  // The text depends on the kind: a text gives its words, a hand its state, such as 'Declined',
  // and a recording an empty string with its file in discussionDocumentId.
  return {
    discussionId: entry.id,
    discussionText: entry.kind === 'text' ? entry.text : entry.kind === 'hand' ? entry.state : '',
    discussionDocumentId: entry.kind === 'recording' ? entry.file : 0,
    ...TYPES[entry.kind],
    meetingId: entry.meeting,
    isActive: true,
    createdBy: entry.by,
    attendeeName,
    attendeeImageId,
  };
}

const deciding = (words: string, allows: boolean) =>
  acting(({ world, me, query }) => {
    const request = { id: query.int('id'), by: query.int('employeeId') };
    // The result is not used, so a refusal has to come as an exception; otherwise the words below
    // are returned.
    decideHand(world, me, query.int('meetingId'), request, allows);
    return words;
  });

export const meetingTalk: Subject = {
  'GET /Meeting/GetMeetingDiscussion': ofMeeting(({ id }, { world }) =>
    discussionOf(world, id).map((entry) => entryRow(world, entry)),
  ),

  'POST /Meeting/MeetingDiscussionCreate': acting(({ world, me, body }) => {
    // Only type 2 reads a document id; every other type is posted as text.
    if (body.int('discussionTypeId') === TYPES.recording.discussionTypeId)
      postRecording(world, me, body.int('meetingId'), body.int('discussionDocumentId'));
    else postText(world, me, body.int('meetingId'), body.text('discussionText'));
    return 'Discussion saved';
  }),

  'POST /Meeting/CreateHandRaised': by('typeId', {
    1: acting(({ world, me, query }) => {
      raiseHand(world, me, query.int('meetingId'));
      return 'Request sent';
    }),
    2: deciding('Request allowed', true),
    3: deciding('Request declined', false),
    // Anybody may write at any time here, so the end of a turn changes nothing.
    4: acting(({ world, me, query }) => {
      meetingFor(world, me, query.int('meetingId'));
      return 'Turn ended';
    }),
  }),

  'GET /Meeting/GetMeetingSatisfaction': ofMeeting(({ id }, { world }) => {
    const given = ratingsOf(world, id);
    // Stars of 4 and 3 add up to 7 and average 3.5. Without ratings the average is 0, because 0 /
    // 0 would give NaN.
    const stars = sum(given.map((one) => one.stars));
    return {
      averageRate: given.length > 0 ? twoDecimals(stars / given.length) : 0,
      totalAttendee: given.length,
      satisfaction: given.map((one) => ({
        ...asAttendee(world, one.by),
        satisfactoryLevel: one.stars,
        feedbackMessage: one.message,
      })),
    };
  }),

  'POST /Meeting/SubmitMeetingSatisfaction': acting(({ world, me, query }) => {
    rate(world, me, query.int('meetingId'), query.int('level'), query.text('message'));
    return 'Thank you for your feedback';
  }),
};
