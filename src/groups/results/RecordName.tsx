/*
 * Draws the name of a result record beside its picture. In both components isItem decides between
 * an item, with its subject's icon and perhaps the official mark, and a member, with an avatar.
 */
import { OfficialMark } from '../../lists/shared/OfficialMark.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { Avatar } from '../../ui/kit/display/Avatar.tsx';
import { getRecordName, isItem, type ResultRecord } from './resultRecord.ts';
import './recordName.css';

/** An item with the picture of its subject, or a member with theirs. */
export function RecordName({ record }: { record: ResultRecord }) {
  return (
    <span className="record-name">
      <RecordPicture record={record} />
      <span className="title">{getRecordName(record)}</span>
      {isItem(record) && record.is_from_publisher && <OfficialMark listType={record.type} />}
    </span>
  );
}

export function RecordPicture({ record }: { record: ResultRecord }) {
  if (isItem(record)) return <IconImage url={record.subject?.icon_url} name={record.prioritized_language?.locale} />;
  // Past the check above, record can only be a member. Its profile_image is optional, and the
  // empty object leaves the three values undefined instead of throwing.
  const { image_url, profile_letter, profile_color } = record.profile_image ?? {};
  return (
    <Avatar
      size="small-x"
      color="grey"
      image={image_url}
      letter={profile_letter}
      backgroundColor={profile_color}
      icon="person"
    />
  );
}
