/*
 * Checks the path from CMS HTML to what the customer sees and can press, and the parser beneath it
 * on broken markup and plain words.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { parseHtml, wordsOf } from '@/utils/language/parseHtml';

import { HtmlText } from './HtmlText';

test('rich texts become texts, with links that lead out and none that run anything', () => {
  // The spy answers in place of the platform, so no page opens and the calls can be compared
  // below.
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(
    <HtmlText
      html={
        '<p>Hot &amp; <b>fresh</b>, <a href="https://vyn.example/a?b=1&amp;c=2">more</a></p>' +
        '<ul><li><p>one</p></li><li><p>two</p></li></ul><p><a href="javascript:alert(1)">bad</a></p>'
      }
    />,
  );
  expect(screen.getByText('Hot & fresh, more')).toBeTruthy();
  expect(screen.getByText('two')).toBeTruthy();

  fireEvent.press(screen.getByText('more'));
  fireEvent.press(screen.getByText('bad'));
  // One call covers both presses: the good link opened with its escaped ampersand decoded, and the
  // javascript link added nothing.
  expect(openURL.mock.calls).toEqual([['https://vyn.example/a?b=1&c=2']]);
});

test('broken HTML keeps its words', () => {
  // A lone < stays text, the unmatched closing i is dropped, and the b that is never closed takes
  // in what follows up to the end.
  expect(parseHtml('1 < 2 <b>bold</i> &unknown; &#8364;<br/>end')).toEqual([
    '1 ',
    '<',
    ' 2 ',
    { tag: 'b', children: ['bold', ' &unknown; €', { tag: 'br', children: [] }, 'end'] },
  ]);
});

test.each([
  ['<b>10%</b> off fries', '10% off fries'],
  [
    '<p>Hot &amp; fresh.<br/>Today.</p>\n<ul><li>one</li><li>two</li></ul>',
    'Hot & fresh.\nToday.\n\none\n\ntwo',
  ],
  ['Fish & chips < 5\n\n\nnow', 'Fish & chips < 5\n\nnow'],
  ['  As it is\n\n\nnow ', '  As it is\n\n\nnow '],
])('the words of %j are %j', (html, words) => {
  expect(wordsOf(html)).toBe(words);
});
