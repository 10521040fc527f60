import { useState } from 'react';
import './word.css';

/** As large as the question leaves room for, and in the picture's own shape, so that its corners can be round. */
export function WordImage({ url }: { url: string }) {
  const [aspectRatio, setAspectRatio] = useState(4 / 3);
  return (
    <div className="exercise-img" style={{ aspectRatio, backgroundImage: `url(${JSON.stringify(url)})` }}>
      <img
        hidden
        src={url}
        alt=""
        onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) =>
          naturalHeight && setAspectRatio(naturalWidth / naturalHeight)
        }
      />
    </div>
  );
}
