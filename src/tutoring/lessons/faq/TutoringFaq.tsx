/*
 * Renders questions as accordions whose translated answers can hold a link. A link with a `url`
 * leads to a page; one without becomes a button that sets the open state kept by the list. The
 * single modal below the accordions reads that state and gets its setter, so buttons and modal
 * work on the same flag.
 */
import { useState } from 'react';
import { Trans } from '../../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { VideoModal } from '../../../ui/media/video/VideoModal.tsx';
import { KeptAccordion } from '../../../ui/page/KeptAccordion.tsx';
import type { FaqItem, FaqLink } from './records.ts';
import './tutoringFaq.css';

/** Questions that fold out their answers. */
export function TutoringFaq({ faqs }: { faqs: readonly FaqItem[] }) {
  const [isVideoOpen, setIsVideoOpen] = useState(false);
  // One modal serves the whole list and plays the video of the last entry that names one. When no
  // entry does, this is undefined and no modal is rendered.
  const videoId = faqs.findLast(({ link_1 }) => link_1?.videoId)?.link_1?.videoId;
  return (
    <div className="tutoring-faq">
      {faqs.map(({ title, description, link_1 }) => (
        <KeptAccordion
          key={title}
          name={title}
          bordered
          section={<h3>{title}</h3>}
          content={
            <p>
              <Trans i18nKey={description} values={{ link_1: link_1?.text }}>
                <AnswerLink link={link_1} playVideo={() => setIsVideoOpen(true)} />
              </Trans>
            </p>
          }
        />
      ))}
      {videoId && <VideoModal id={videoId} open={isVideoOpen} setIsVideoModalOpen={setIsVideoOpen} />}
    </div>
  );
}

interface AnswerLinkProps {
  link?: FaqLink;
  playVideo: () => void;
  children?: string;
}

/** `Trans` puts the words of the link into it. */
const AnswerLink = ({ link, playVideo, children }: AnswerLinkProps) =>
  link?.url ? (
    <CustomLink to={link.url} linkOutside={link.linkOutside} className="inline-link">
      {children}
    </CustomLink>
  ) : (
    <button type="button" className="inline-link" onClick={playVideo}>
      {children}
    </button>
  );
