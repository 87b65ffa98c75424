"""The game's letters: a round, heavy font cut down to the alphabets that the game speaks."""
from pathlib import Path
import re

from fontTools.subset import Options, Subsetter
from fontTools.ttLib import TTFont

import accents

SOURCE = Path('/usr/share/fonts/truetype/nanum/NanumSquareRoundEB.ttf')
LICENCE = Path('/usr/share/doc/fonts-nanum-extra/copyright')
FONTS = Path(__file__).resolve().parents[2] / 'content' / 'Fonts'

LETTERS = [(0x20, 0x7E), (0xA0, 0xFF), (0x400, 0x45F), (0x2010, 0x2026), (0x2116, 0x2122), (0x2190, 0x2193)]


def save():
    FONTS.mkdir(parents=True, exist_ok=True)
    font = TTFont(SOURCE, recalcTimestamp=False)
    cutter = Subsetter(Options(hinting=False, name_IDs=[0, 1, 2, 3, 4, 5, 6, 13], name_languages=[0x409]))
    cutter.options.drop_tables += ['vhea', 'vmtx']
    cutter.populate(unicodes=[code for first, last in LETTERS for code in range(first, last + 1)])
    cutter.subset(font)
    accents.add_to(font)
    for table in font['cmap'].tables:  # texts have a grave accent where they mean an apostrophe
        table.cmap[ord('`')] = table.cmap[ord("'")]
    _rename(font, 'Tambrel Letters')
    font.save(FONTS / 'Main.ttf')

    notice = font['name'].getDebugName(0)
    terms = LICENCE.read_text().partition('SIL OPEN FONT LICENSE')[1:]
    terms = ''.join(terms).partition('\nFiles:')[0]
    terms = re.sub(r'(?m)^ \.?', '', terms)
    (FONTS / 'Main.licence.txt').write_text(
        f'Main.ttf is a cut-down, renamed copy of the font NanumSquareRound ExtraBold.\n{notice}\n\n'
        'This Font Software is licensed under the SIL Open Font License, Version 1.1.\n\n' + terms
    )


def _rename(font, family):
    """The licence keeps the original's name for the unchanged font."""
    for number, text in ((1, family), (2, 'Regular'), (3, family), (4, family), (6, family.replace(' ', ''))):
        font['name'].setName(text, number, 3, 1, 0x409)
