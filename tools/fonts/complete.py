"""Adds to a font of M PLUS 1 what it lacks of the characters that Japanese keyboards write, from a font of Noto Sans CJK.

Both are OpenType with cubic outlines. Needs fonttools. Run once for each weight:

    complete.py NotoSansCJK-Bold.ttc Mplus1-Bold.otf

It also lists the letters that players may write: what the font has, but nothing invisible and no marks for other letters.
"""
import sys
import unicodedata
from pathlib import Path

from fontTools.pens.t2CharStringPen import T2CharStringPen
from fontTools.ttLib import TTFont

LIKE_OTHERS = {0xFF5E: 0x301C, 0x2011: 0x2D}
LETTERS = Path(__file__).parents[2] / "src/Larn.Protocol/Player/letters.txt"
BEYOND_THE_STANDARD = "♡♥♤♠♢♧♣✕✓⋯゠"


def standard_characters():
    pairs = (bytes([first, second]) for first in range(0x81, 0xFD) for second in range(0x40, 0xFD))
    return {ord(letter) for pair in pairs for letter in pair.decode("cp932", errors="ignore") if not "\ue000" <= letter < "\uf900"}


def list_letters(codes):
    letters = [chr(code) for code in sorted(codes) if code < 0x10000 and unicodedata.category(chr(code))[0] not in "CMZ"]
    LETTERS.write_text("".join("".join(letters[i:i + 100]) + "\n" for i in range(0, len(letters), 100)), "utf-8", newline="\n")


def main(source_path, target_path):
    source, target = TTFont(source_path, fontNumber=0), TTFont(target_path)
    outlines, names = source.getGlyphSet(), source.getBestCmap()
    known = target.getBestCmap()
    added = {code: known[like] for code, like in LIKE_OTHERS.items() if code not in known}

    cff = target["CFF "].cff
    top = cff.topDictIndex[0]
    wanted = (standard_characters() | set(map(ord, BEYOND_THE_STANDARD))) - known.keys() - added.keys()
    order = target.getGlyphOrder()
    for code in sorted(wanted & names.keys()):
        name, glyph = f"noto{code:04X}", names[code]
        width, side = source["hmtx"][glyph]
        pen = T2CharStringPen(width - top.Private.nominalWidthX, outlines)
        outlines[glyph].draw(pen)
        top.CharStrings.charStrings[name] = len(top.CharStrings.charStringsIndex)
        top.CharStrings.charStringsIndex.append(pen.getCharString(top.Private, cff.GlobalSubrs))
        order.append(name)
        target["hmtx"][name] = (width, side)
        if "vmtx" in target:
            target["vmtx"][name] = source["vmtx"][glyph]
        added[code] = name
    top.charset = order
    target.setGlyphOrder(order)
    for table in target["cmap"].tables:
        if table.isUnicode() and table.format != 14:
            table.cmap.update({code: name for code, name in added.items() if code < 0x10000 or table.format == 12})
    target.save(target_path)
    list_letters(target.getBestCmap())
    print(f"{len(added)} characters added")


if __name__ == "__main__":
    main(*sys.argv[1:])
