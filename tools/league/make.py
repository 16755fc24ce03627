#!/usr/bin/python3
"""Makes the league: make.py OUT_DIR writes its clubs, players and their seasons as tables into OUT_DIR/tables, the
portraits of the players into OUT_DIR/art and the songs of the clubs into OUT_DIR/Sound/Cheer.

People edit content/league/: clubs.json says what each club looks for, names.json what players may be called, songs.json
what the stands sing. The same input always makes the same league.
"""
import sys
from pathlib import Path

import card_tables
import club_tables
import coaches
import decks
import formations
import growth_tables
import looks
import practice
import reports
import season_rewards
import season_tables
import trots
import years
from awards import award_cards, great_days
from league import SEASONS, League
from photos import photos, stars
from records import Season
from songs import write_songs
from table import table


def files():
    league = League()
    cards, records, champions, veterans = [], {}, {}, set()
    for year in SEASONS:
        teams = [team for team in league.teams.values() if team.year == year]
        season = Season(teams)
        champions[year] = season.champion.club
        regular = [card for team in teams for card in team.cards]
        rookies = {card.person for card in regular if card.person not in veterans and card.age <= 23}
        awards, winners = award_cards(season, rookies, teams)
        cards += regular + awards + great_days(teams, winners)
        records |= {(card.person, year): record for card, record in season.records.items()}
        veterans |= {card.person for card in regular}

    def record_of(card):
        return records[card.person, card.year]

    cards.sort(key=lambda card: card.id)
    coach = practice.coach(league)
    everybody = [*cards, coach]
    made = {
        'Player': card_tables.players(league, everybody),
        'PlayerParts': looks.parts(everybody),
        'PlayerStat': card_tables.ratings(everybody),
        'PlayerBallStat': card_tables.pitches(everybody),
        'PlayerPosition': card_tables.positions(everybody),
        'PlayerReportBatter': card_tables.scouting(everybody, reports.batter, 'reportBatterTID', 'courseAVG', 'hitWeight'),
        'PlayerReportPitcher': card_tables.scouting(
            everybody, reports.pitcher, 'reportPitcherTID', 'courseWeight', 'pitchWeight'
        ),
        'PlayerAbleSeaonable': card_tables.can_grow(cards),
        'MyClubAuctionTeamSearch': club_tables.teams_by_year(league),
        'PlayerMyClub': card_tables.club_life(cards),
        **growth_tables.tables(),
        'PlayerBaseRecord': card_tables.real_records(cards, record_of),
        'StringPlayer': card_tables.names(everybody),
        'TeamGroup': club_tables.clubs(league),
        'TeamList': club_tables.teams(league, champions),
        'TeamResource': club_tables.pictures(league),
        'TeamColor': club_tables.names_on_menu(league),
        'TeamDivision': club_tables.divisions(),
        'ContentsColor/League': club_tables.colours(league),
        'String/League': table(
            'stringID:id szString:text',
            [*club_tables.names(league), *card_tables.texts(cards, record_of, league.clubs)],
        ),
        'Stadium': club_tables.grounds(league),
        'String/Grounds': club_tables.ground_texts(league),
        'DefenseFormation': formations.formations(league),
        'String/Formations': formations.names(),
        'UniformList': club_tables.uniforms(league),
        'Item/Uniforms': club_tables.uniform_items(league),
        'SoundTeamCheer': club_tables.club_songs(league),
        'SoundPlayerCheer': club_tables.star_songs(league),
        'IngameDirectionCondition/Stars': trots.cuts(league),
        'QuickMatchTeam': club_tables.quick_choices(league),
        'QuickMatchStadiumOption': club_tables.quick_grounds(league),
        'QuickMatchTeamUniformList': club_tables.quick_uniforms(league),
        'QuickMatchTeamLineup': club_tables.quick_lineups(league),
        'QuickMatchPlayerinfo': club_tables.conditions(league.teams.values()),
        'TutorialMatchTeamLineup': club_tables.tutorial_lineups(league, cards, coach),
        'TutorialMatchPlayerInfo': club_tables.tutorial_conditions(league, cards, coach),
        **decks.tables(league),
        'SeasonLineup': club_tables.season_lineups(league.teams.values()),
        **dict(years.lineups(league, cards)),
        **season_rewards.tables(),
        **season_tables.tables(league),
        'TodayModeLivePredictTeamLineUp': club_tables.usual_lineups(league),
        'TodayModeLivePredictSubList': club_tables.further_pitchers(league),
        'ChampionshipSetUpTeam': club_tables.cup_choices(league),
        'ChampionshipSetUpTeamLineup': club_tables.cup_lineups(league),
        'ChampionshipMakeUpPlayerList': club_tables.cup_pools(league),
        'MyClubCreateTeamLineup': club_tables.new_clubs(league),
    }
    return {f'tables/{name}.csv': text for name, text in made.items()} | (
        photos(everybody) | stars(league) | coaches.files(league) | formations.pictures()
    )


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
    write_songs(out / 'Sound/Cheer')


if __name__ == '__main__':
    main()
