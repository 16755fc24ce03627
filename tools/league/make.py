#!/usr/bin/python3
"""Makes the league: make.py OUT_DIR writes its clubs, players and their seasons as tables into OUT_DIR/tables, and the
portraits of the players into OUT_DIR/art/PlayerPhoto.

People edit content/league/: clubs.json says what each club looks for, names.json what players may be called. The same
input always makes the same league.
"""
import sys
from pathlib import Path

import reports
import tables
from awards import award_cards, great_days
from league import SEASONS, League
from photos import photos
from records import Season


def files():
    league = League()
    cards, records, champions, veterans = [], {}, {}, set()
    for year in SEASONS:
        teams = [team for team in league.teams.values() if team.year == year]
        season = Season(teams)
        champions[year] = season.champion.club
        regular = [card for team in teams for card in team.cards]
        rookies = {card.person for card in regular if card.person not in veterans and card.age <= 23}
        awards = award_cards(season, rookies)
        cards += regular + awards + great_days(teams, {card.person for card in awards})
        records |= {(card.person, year): record for card, record in season.records.items()}
        veterans |= {card.person for card in regular}

    def record_of(card):
        return records[card.person, card.year]

    cards.sort(key=lambda card: card.id)
    made = {
        'Player': tables.players(league, cards),
        'PlayerStat': tables.ratings(cards),
        'PlayerBallStat': tables.pitches(cards),
        'PlayerPosition': tables.positions(cards),
        'PlayerReportBatter': tables.scouting(cards, reports.batter, 'reportBatterTID', 'courseAVG', 'hitWeight'),
        'PlayerReportPitcher': tables.scouting(cards, reports.pitcher, 'reportPitcherTID', 'courseWeight', 'pitchWeight'),
        'PlayerAbleSeaonable': tables.can_grow(cards),
        'PlayerMyClub': tables.club_life(cards),
        'PlayerBaseRecord': tables.real_records(cards, record_of),
        'TeamGroup': tables.clubs(league),
        'TeamList': tables.teams(league, champions),
        'TeamResource': tables.pictures(league),
        'TeamColor': tables.names_on_menu(league),
        'TeamDivision': tables.divisions(league),
        'StringPlayer': tables.names(cards),
        'String/League': tables.texts(league, cards, record_of),
        'ContentsColor/League': tables.colours(league),
    }
    return {f'tables/{name}.csv': text for name, text in made.items()} | photos(cards)


def main():
    if len(sys.argv) != 2:
        sys.exit(__doc__)
    out, made = Path(sys.argv[1]), files()
    for old in out.glob('art/PlayerPhoto/*/*'):
        if str(old.relative_to(out)) not in made:
            old.unlink()
    for path, text in made.items():
        file = out / path
        file.parent.mkdir(parents=True, exist_ok=True)
        if not file.exists() or file.read_text() != text:
            file.write_text(text)


if __name__ == '__main__':
    main()
