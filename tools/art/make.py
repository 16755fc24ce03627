#!/usr/bin/python3
"""Draws the game's pictures: make.py OUT_DIR writes OUT_DIR/<atlas>/<sprite>.svg.

An atlas.json beside the sprites says what differs from the defaults: the scale (2 pixels a unit of the 1280x720
screen), the borders [left, bottom, right, top] of sprites that stretch, and `"separate": true` for pictures that get a
file of their own. A file is written only when its content changes, and one that is drawn no more is removed.
"""
import json
import sys
from pathlib import Path

import ballpark
import cards
import clubs
import detail
import decks
import growth
import goods
import icons
import lineup
import match
import packs
import pictures
import screens
import staff
import shows
import tokens


class Atlas:
    def __init__(self, sprites, borders=None, **settings):
        self.sprites = sprites
        self.settings = dict(settings)
        if borders:
            self.settings['sprites'] = {name: {'border': border} for name, border in borders.items()}

    def files(self):
        files = {f'{name}.svg': drawing for name, drawing in self.sprites.items()}
        if self.settings:
            files['atlas.json'] = json.dumps(self.settings, indent=1) + '\n'
        return files


def atlases():
    return {
        'Icons': Atlas(icons.sprites()),
        'Money': Atlas(tokens.money()),
        'Emblems': Atlas(tokens.emblems()),
        'ItemIcon': Atlas(tokens.items()),
        'Pack': Atlas(packs.sprites()),
        'SealedPack': Atlas(packs.sealed(), separate=True),
        'Goods': Atlas(goods.goods()),
        'Shop': Atlas(goods.shop()),
        'InGame': Atlas(match.sprites(), match.BORDERS),
        'Lineup': Atlas(lineup.sprites(), separate=True),
        'PlayerCard': Atlas(cards.sprites(), cards.borders()),
        'HeadCoachCard': Atlas(staff.coach_cards()),
        'Staff': Atlas(staff.staff(), scale=1.5),
        'Equipment': Atlas(staff.equipment(), scale=2.5),
        'MainMenu': Atlas(growth.seasons()),
        'Tutorial': Atlas(growth.explanations(), scale=1.5, separate=True),
        'Show': Atlas(shows.sprites()),
        'PlayerDetail': Atlas(detail.sprites()),
        'Sky': Atlas(ballpark.skies(), scale=1, separate=True),
        'TeamDeck': Atlas(decks.sprites(), decks.BORDERS),
        'TeamMark64': Atlas(clubs.marks(64)),
        'TeamMark340': Atlas(clubs.marks(340), scale=1),
        'TeamMark410': Atlas(clubs.marks(410), scale=1),
        'TeamMark430': Atlas(clubs.marks(430), scale=1, separate=True),
        'TeamMark700': Atlas(clubs.marks(700), scale=1, separate=True),
        'TeamMarkBG410': Atlas(clubs.glyphs(410, 0.1), scale=1),
        'TeamGlyph': Atlas(clubs.glyphs(128)),
        'TeamBGUserInfo': Atlas(pictures.by_club(pictures.club_strip)),
        'TeamBGUserInfoClub': Atlas(pictures.by_club(pictures.club_strip)),
        **{name: Atlas(draw(), screens.BORDERS.get(name), **screens.SETTINGS.get(name, {}))
           for name, draw in screens.ATLASES.items()},
        **{name: Atlas(draw(), scale=scale, separate=True) for name, (draw, scale) in pictures.FOLDERS.items()},
    }


def write(folder, files):
    folder.mkdir(parents=True, exist_ok=True)
    for old in folder.iterdir():
        if old.name not in files:
            old.unlink()
    for name, content in files.items():
        file = folder / name
        if not file.exists() or file.read_text() != content:
            file.write_text(content)


def main():
    if len(sys.argv) != 2:
        sys.exit('usage: make.py OUT_DIR')
    for name, atlas in atlases().items():
        write(Path(sys.argv[1]) / name, atlas.files())


if __name__ == '__main__':
    main()
