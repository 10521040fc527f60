/*
 * Lays out the pictures of the kit by walking over their sources: the glyph names, the country
 * stylesheet and the exports of the illustrations module. What is added to those sources turns up
 * here by itself. The flags and the social media icons are the exception, as their names are
 * written out by hand.
 */
import { Icon } from '../ui/kit/base/Icon.tsx';
import countryRules from '../ui/kit/icons/countries.css?raw';
import { glyphNames } from '../ui/kit/icons/names.ts';
import { wordmarkPaths } from '../ui/kit/icons/wordmark.ts';
import * as illustrations from '../ui/pictures/illustrations.ts';
import { Specimen } from './Specimen.tsx';

/**
 * Reads the codes out of the stylesheet's text, which the `?raw` import supplies. The pattern runs
 * on to the next white space, so `.country-nl {` yields "nl", but without the space the brace
 * would become part of the code. A code is also a React key, so two rules for one country would
 * clash.
 */
const countries = [...countryRules.matchAll(/\.country-(\S+)/g)].map(([, code]) => code as string);
/**
 * Split at single spaces, so a double space would add an empty code.
 */
const languagesAndSubjects = 'fr fy de el zh-hk it nl zh-cn pl pt ru es tr en be math history geography bg ckv kcv';
/**
 * An export may be one address or a list of them: `flat` opens lists one level deep and the filter
 * drops what is not a string. So 'a', ['b', 'c'] and an object come out as a, b, c.
 */
const pictures = Object.values(illustrations)
  .flat()
  .filter((value): value is string => typeof value === 'string');

/** Every pictogram, flag and illustration there is. */
export default function Pictures() {
  return (
    <>
      <Specimen name="Icon">
        {glyphNames.map((name) => (
          <span key={name} title={name}>
            <Icon name={name} />
          </span>
        ))}
      </Specimen>
      <Specimen name="country">
        {countries.map((code) => (
          <i key={code} title={code} className={`country country-${code}`} />
        ))}
      </Specimen>
      <Specimen name="flag">
        {languagesAndSubjects.split(' ').map((code) => (
          <i key={code} title={code} className={`flag flag-${code}`} />
        ))}
      </Specimen>
      <Specimen name="icon-social-media">
        {['facebook', 'google', 'apple', 'facebook-ios', 'apple-ios'].map((name) => (
          <Icon key={name} name={`icon-social-media ${name}`} />
        ))}
      </Specimen>
      <Specimen name="Wordmark">
        <svg width="240" height="96" viewBox="0 0 120 48" fill="currentColor" role="img" aria-label="Pelmora">
          {wordmarkPaths.map((path) => (
            <path key={path} d={path} />
          ))}
        </svg>
      </Specimen>
      <Specimen name="Illustrations">
        {pictures.map((address) => (
          <img key={address} src={address} alt={address} title={address} height="120" />
        ))}
      </Specimen>
    </>
  );
}
