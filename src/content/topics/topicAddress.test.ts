/*
 * Checks when `settleTopicAddress` gives a replacement address and when it leaves the present one
 * alone. The fixtures build on each other, from a bare topic to one with exercises and levels, so
 * each row adds one condition.
 */
import { expect, test } from 'vitest';
import type { Topic } from '../records.ts';
import { settleTopicAddress, type TopicAddress } from './topicAddress.ts';

const plain = { id: 12, title: 'Light and Sound' } as Topic;
const practised = { ...plain, exercises: [{ id: 40 }, { id: 41 }] };
const streams = [
  { id: 7, name: 'havo' },
  { id: 8, name: 'vwo' },
];
/**
 * With two levels and 8 selected, an address without a level settles on `?stream=8`.
 */
const levelled = { ...practised, streams, selected_stream_id: 8 };
const named = { topicName: 'light-and-sound' };

// Each row holds a title, the address, the topic and the result, where undefined means that the
// address stays. Level 9 matches no stream, so nothing is added.
test.each<[string, TopicAddress, Topic, string | undefined]>([
  ['the number alone', {}, plain, '/topics/12/light-and-sound'],
  ['another name with a tab', { topicName: 'old', tab: 'results' }, plain, '/topics/12/light-and-sound'],
  ['the right name', named, plain, undefined],
  ['results without an exercise', { ...named, tab: 'results' }, practised, '/topics/12/light-and-sound/results/40'],
  ['results where there are none', { ...named, tab: 'results' }, plain, undefined],
  ['an exercise', { ...named, tab: 'results', exerciseId: '41' }, levelled, undefined],
  ['no level', named, levelled, '/topics/12/light-and-sound?stream=8'],
  ['a level', { ...named, stream: '7' }, levelled, undefined],
  ['a level without the name', { stream: '7' }, levelled, '/topics/12/light-and-sound?stream=7'],
  ['a level that there is not', { ...named, stream: '9' }, levelled, undefined],
  ['one level only', named, { ...levelled, streams: streams.slice(1) }, undefined],
])('an address with %s', (_title, address, topic, settled) => expect(settleTopicAddress(address, topic)).toBe(settled));
