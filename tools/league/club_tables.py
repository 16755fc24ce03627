"""The tables of clubs, their seasons, grounds and lineups."""
import sys
from pathlib import Path

from card_tables import condition
from league import GREAT_DAY
from table import POSITIONS, cell, table

sys.path.append(str(Path(__file__).resolve().parents[1] / 'art'))
from clubs import ALL_STARS  # noqa: E402

# Where the numbers of texts, colours, grounds and items begin; a club adds ten times, or once, its own.
TEXTS, COLOURS, GROUNDS, UNIFORM_ITEMS = 810000, 300, 200000, 100
OWN_CLUB = 999  # among the teams of quick matches
TUTORIAL_TEAMS = 201903, 201908


def hosts(league):
    """By division, the club with the most titles: its park is the all-star side's."""
    return {club['division']: club for club in sorted(league.clubs, key=lambda club: club['titles'])}


def clubs(league):
    """The sides of the all-star game come last, and belong to no division: that's how the game tells them apart."""
    rows = (
        (
            club['id'],
            TEXTS + 10 * club['id'],
            TEXTS + 10 * club['id'] + 1,
            *(COLOURS + 10 * club['id'] + i for i in range(3)),
            club['id'],
            0 if club in ALL_STARS else club['division'],
        )
        for club in league.clubs + ALL_STARS
    )
    return table(
        'teamGroupNo:id teamNameFullNo:ref:String teamNameShortNo:ref:String teamMainColorTID:ref:ContentsColor '
        'teamSubColorTID:ref:ContentsColor teamSymbolColorTID:ref:ContentsColor '
        'teamMainMenuTeamColorID:ref:TeamColor teamDivision:ref:TeamDivision?',
        rows,
    )


def teams_by_year(league):
    """For those who search the auction for a team's cards."""
    rows = ((team.year, team.id, True) for team in sorted(league.teams.values(), key=lambda team: team.id))
    return table('year:int teamTID:ref:TeamList isActive:bool', rows)


def teams(league, champions):
    """`champions` are the winners of past seasons, by year. The sides of the all-star game have no year."""

    def all_stars(side):
        cards = [card for team in league.teams.values() if team.club['division'] == side['division'] for card in team.cards]
        ace, slugger = (
            max((card for card in cards if card.person.pitcher == pitches), key=lambda card: card.overall)
            for pitches in (True, False)
        )
        number, text, ground = side['id'], TEXTS + 10 * side['id'], GROUNDS + hosts(league)[side['division']]['id']
        return number, number, 0, 0, *[number] * 3, ground, ace.id, slugger.id, text, text + 1, COLOURS + 10 * number

    def row(team):
        club = team.club
        titles = club['titles'] + sum(year < team.year and winner is club for year, winner in champions.items())
        ace = max(team.pitchers, key=lambda card: card.overall)
        slugger = max(team.order, key=lambda card: card.overall)
        return (
            team.id,
            club['id'],
            club['founded'],
            titles,
            club['id'],
            club['id'],
            club['id'],
            GROUNDS + club['id'],
            ace.id,
            slugger.id,
            TEXTS + 10 * club['id'],
            TEXTS + 10 * club['id'] + 1,
            COLOURS + 10 * club['id'],
        )

    return table(
        'teamTID:id teamGroupTID:ref:TeamGroup foundationYear:int championshipCount:int '
        'homeFlag:sprite:Texture/Stadium/Flag awayFlag:sprite:Texture/Stadium/Flag '
        'teamUniform:int teamGround:int acePitcherTID:ref:Player aceBatterTID:ref:Player '
        'teamListFullNameTID:ref:String teamListShortNameTID:ref:String teamColorTID:ref:ContentsColor',
        [*map(row, league.teams.values()), *map(all_stars, ALL_STARS)],
    )


def pictures(league):
    def row(team, mark, club):
        player = f'{club}-pitcher', f'{club}-batter'
        lobby = [f'{club}-{layer}' for layer in ('back', 'front', 'back', 'middle', 'front')]
        return team, mark, *[mark] * 5, *player, club, club, '', '', club, club, mark, mark, *lobby, club

    rows = [row(team.id, team.club['id'], team.club['id']) for team in league.teams.values()]
    rows += [row(side['id'], side['id'], hosts(league)[side['division']]['id']) for side in ALL_STARS]

    return table(
        'teamTID:id teamGroupTID:ref:TeamGroup emblem_64:sprite:TeamMark64 emblem_430:sprite:TeamMark430 '
        'emblem_340:sprite:TeamMark340 emblem_410:sprite:TeamMark410 emblem_700:sprite:TeamMark700 '
        'mainPitcherImage:sprite:TeamSelectPlayer mainBatterImage:sprite:TeamSelectPlayer createBG:sprite:TeamSelectBG '
        'createEffect:sprite:TeamSelectLight emblem3D_A:text emblem3D_H:text userInfoBG:sprite:TeamBGUserInfo '
        'userInfoClubBG:sprite:TeamBGUserInfoClub emblemBG_410:sprite:TeamMarkBG410 emblemBG_Scroe:sprite:TeamGlyph '
        'mainMenuPlayer_B:sprite:TeamMainMenu/Player '
        'mainMenuPlayer_F:sprite:TeamMainMenu/Player mainMenu_Line_B:sprite:TeamMainMenu/Line '
        'mainMenu_Line_M:sprite:TeamMainMenu/Line mainMenu_Line_F:sprite:TeamMainMenu/Line '
        'mainMenu_Overall:sprite:TeamNumber',
        rows,
    )


def rgb(color):
    return [round(int(color[i : i + 2], 16) / 255, 4) for i in (1, 3, 5)]


def mixed(color, other, share):
    return [round(a + (b - a) * share, 4) for a, b in zip(rgb(color), rgb(other))]


def colours(league):
    """The club's own colour, its second, and the first in the light: the top of a panel."""
    rows = []
    for club in league.clubs + ALL_STARS:
        number, name = COLOURS + 10 * club['id'], club['name']
        rows += [
            (number, 0, name, *rgb(club['color'])),
            (number + 1, 0, f'{name} second', *rgb(club['color2'])),
            (number + 2, 0, f'{name} light', *mixed(club['color'], '#FFFFFF', 0.1)),
        ]
    return table('TID:id skinGroupTID:int name:text r:float g:float b:float', rows)


def names_on_menu(league):
    rows = ((club['id'], club['name'], *rgb(club['color2'])) for club in league.clubs + ALL_STARS)
    return table('nColorTID:id szColorName:text r:float g:float b:float', rows)


def divisions():
    return table('teamDivision:id teamTID:ref:TeamList', ((side['division'], side['id']) for side in ALL_STARS))


def names(league):
    for club in league.clubs:
        text = TEXTS + 10 * club['id']
        yield text, f'{club["town"]} {club["name"]}'
        yield text + 1, club['name']
    for side in ALL_STARS:
        text = TEXTS + 10 * side['id']
        yield text, f'{side["name"]} {side["town"]}'
        yield text + 1, side['name']


# Grounds


def grounds(league):
    def row(club):
        ground, text = club['ground'], TEXTS + 10 * club['id'] + 2
        fences = ground['left'], ground['center'], ground['right'], ground['center']
        home = int(ground['dugout'] == 'third')
        return (
            GROUNDS + club['id'],
            ground['name'],
            club['town'],
            text,
            'Ballpark',
            club['id'],
            ground['seats'],
            *fences,
            home,
            club['code'],
            1,
            0,
            '',
            '',
            'StadiumDisplay',
            *[''] * 3,
            0,
            *[''] * 4,
            text + 1,
        )

    return table(
        'TID:id name:text regionName:text nameStringTID:ref:String resource:text icon:sprite:StadiumIcon seatCount:int '
        'penceL:float penceC:float penceR:float length:float home:int szInitial:text isUsed:int isDome:int '
        'HRFlashPath:text HRFirePath:text displayPath:text timePath:text path_day:text path_night:text changeInning:int '
        'dirtyObj:text dirty0:text dirty1:text dirty2:text abbrStringTID:ref:String',
        map(row, league.clubs),
    )


def uniform_items(league):
    """Of the kind "Looks"."""
    rows = (
        (
            UNIFORM_ITEMS + club['id'],
            text + 4,
            'MyClub',
            4,
            0,
            'Period',
            0,
            'Uniform',
            club['id'],
            text + 5,
            f'Equipment/uniform-{club["id"]}',
        )
        for club in league.clubs
        for text in [TEXTS + 10 * club['id']]
    )
    return table(
        'TID:id nameStringTID:ref:String storageCategory:enum itemKindTID:ref:ItemKind isAccrue:int storageType:enum '
        'isUseable:int itemEffectType:enum itemEffectValue:int descStringTID:ref:String itemIcon:sprite',
        rows,
    )


def ground_texts(league):
    """The names of grounds and uniforms."""

    def rows(club):
        name, ground = club['name'], club['ground']
        words = ground['name'], ground['short'], f'{name} uniform', f'What the {name} wear, at home and away.'
        return ((TEXTS + 10 * club['id'] + 2 + i, cell(text)) for i, text in enumerate(words))

    return table('stringID:id szString:text', (row for club in league.clubs for row in rows(club)))


def uniforms(league):
    """The parts of the players' models that belong to a uniform have ten times its number, and one more at home. Nobody
    owns those of the all-star sides."""
    rows = [
        (club['id'], text + 4, text + 5, 10 * club['id'], 10 * club['id'] + 1, UNIFORM_ITEMS + club['id'], 'uniform', 1)
        for club in league.clubs
        for text in [TEXTS + 10 * club['id']]
    ]
    rows += [
        (side['id'], text, text, 10 * side['id'], 10 * side['id'] + 1, 0, 'uniform', 1)
        for side in ALL_STARS
        for text in [TEXTS + 10 * side['id']]
    ]
    return table(
        'TID:id uniformName:ref:String descriptionTID:ref:String awayTID:int homeTID:int itemTID:ref:Item? '
        'icon:sprite:ItemIcon useBackName:int',
        rows,
    )


# Lineups


def lineup(team):
    """Its cards with their slots and positions."""
    for card in team.cards:
        slot, position = team.place(card)
        yield card, slot, POSITIONS.get(position, position)


def quick_teams(league):
    """The last season's clubs have their own numbers, those of earlier seasons ten more for each year."""
    last = max(team.year for team in league.teams.values())
    for team in league.teams.values():
        yield team.club['id'] + 10 * (last - team.year), team


def quick_choices(league):
    """The latest season first. One more row stands for the player's own club."""
    rows = [(number, team.id, team.club['id'], number, 0, 1, 0, 0) for number, team in quick_teams(league)]
    return table(
        'TID:id teamTID:ref:TeamList? teamGroupTID:ref:TeamGroup? align:int bookmark:int isUse:int isStart:int '
        'isMyClub:int',
        [(OWN_CLUB, 0, 0, 0, 0, 1, 0, 1), *rows],
    )


def quick_grounds(league):
    rows = ((GROUNDS + club['id'], club['id'], club['id']) for club in league.clubs)
    return table('stadiumTID:ref:Stadium teamGroupTID:ref:TeamGroup align:int', rows)


def quick_uniforms(league):
    rows = ((number, 1, UNIFORM_ITEMS + team.club['id']) for number, team in quick_teams(league))
    return table('teamTID:id uniformCount:int uniformItemTID:ref:Item...', rows)


def quick_lineups(league):
    rows = (
        (number, card.id, slot, position)
        for number, team in quick_teams(league)
        for card, slot, position in lineup(team)
    )
    return table('teamTID:int cardTID:ref:Player lineupIndex:int position:enum', rows)


def practising(league, cards, coach):
    """The visitors come as they were on the greatest day of their lives, so that a beginner soon hits with them. The
    coach takes the place of the home club's first starter."""
    best = {card.id - card.edition: card for card in cards if card.edition == GREAT_DAY}
    for team in league.teams.values():
        if team.id not in TUTORIAL_TEAMS:
            continue
        for card, slot, position in lineup(team):
            if team.club['id'] != coach.club:
                card = best.get(card.id, card)
            elif (slot, position) == (0, 'SP'):
                card = coach
            yield team, card, slot, position


def tutorial_lineups(league, cards, coach):
    rows = ((team.id, card.id, slot, position) for team, card, slot, position in practising(league, cards, coach))
    return table('teamTID:ref:TeamList cardTID:ref:Player lineupIndex:int position:enum', rows)


def tutorial_conditions(league, cards, coach):
    """Every day is the same there."""
    always = 1
    return conditions_table((card, always) for _, card, _, _ in practising(league, cards, coach))


def conditions(teams):
    return conditions_table((card, condition(card.person)) for team in teams for card in team.cards)


def conditions_table(days):
    rows = ((card.id, kind, 0, 0, 0) for card, kind in days)
    return table('cardTID:id conditionTID:ref:PlayerCondition attribute1:int attribute2:int attribute3:int', rows)


def season_lineups(teams):
    rows = (
        (team.id, card.id, slot, position, condition(card.person), 0, 0, 0)
        for team in teams
        for card, slot, position in lineup(team)
    )
    return table(
        'teamTID:ref:TeamList cardTID:ref:Player lineupIndex:int position:enum conditionTID:ref:PlayerCondition '
        'attributeTIDs1:int attributeTIDs2:int attributeTIDs3:int',
        rows,
    )


def usual_lineups(league):
    """Of the season that the league plays: the batting order, then the bench and the pitchers."""
    last = max(team.year for team in league.teams.values())
    rows = (
        (team.id, card.id, slot, position)
        for team in league.teams.values()
        if team.year == last
        for card, slot, position in lineup(team)
    )
    return table('teamTID:ref:TeamList cardTID:ref:Player order:int positionTID:enum', rows)


def further_pitchers(league):
    """All pitchers of the clubs above: each is a first choice for his place."""
    last = max(team.year for team in league.teams.values())
    rows = (
        (team.id, card.id, 1, position, True)
        for team in league.teams.values()
        if team.year == last
        for card, _, position in lineup(team)
        if position in ('SP', 'RP', 'CP')
    )
    return table('teamTID:ref:TeamList cardTID:ref:Player priority:int positionTID:enum isPitcher:bool', rows)


def cup_teams(league):
    """The clubs of the season that the league plays, for championships in which all play with league teams."""
    last = max(team.year for team in league.teams.values())
    return [team for team in league.teams.values() if team.year == last]


def cup_choices(league):
    rows = ((1, 0, team.id, team.club['id'], team.id, team.club['id'], 0) for team in cup_teams(league))
    return table(
        'groupTID:int unused:int teamTID:ref:TeamList teamGroupTID:ref:TeamGroup rosterTID:int orderNo:int isOfficial:int',
        rows,
    )


def cup_lineups(league):
    rows = (
        (team.id, card.id, slot, position, condition(card.person), 0, 0, 0)
        for team in cup_teams(league)
        for card, slot, position in lineup(team)
    )
    return table(
        'rosterTID:int cardTID:ref:Player slotIndex:int position:enum conditionTID:ref:PlayerCondition '
        'skillTIDs1:int skillTIDs2:int skillTIDs3:int',
        rows,
    )


def cup_pools(league, batters=6, pitchers=4):
    """Cards that a member may make his team of: the best whom the club has had before, then the best of all others."""
    rows = []
    for team in cup_teams(league):
        here = {card.person for card in team.cards}
        best = {}  # card of each person
        for other in league.teams.values():
            for card in other.cards:
                worth = other.club is team.club, card.overall, -card.id
                if card.person not in here and worth > best.get(card.person, (None, (False, 0, 0)))[1]:
                    best[card.person] = card, worth
        ranked = [card for card, worth in sorted(best.values(), key=lambda found: found[1], reverse=True)]
        pool = [card for card in ranked if not card.person.pitcher][:batters]
        pool += [card for card in ranked if card.person.pitcher][:pitchers]
        rows += [(team.id, card.id, condition(card.person), 0, 0, 0) for card in pool]
    return table(
        'rosterTID:int cardTID:ref:Player conditionTID:ref:PlayerCondition skillTIDs1:int skillTIDs2:int skillTIDs3:int',
        rows,
    )


def new_clubs(league):
    rows = (
        (team.id, card.kind, card.id, slot, position)
        for team in map(league.beginners, league.clubs)
        for card, slot, position in lineup(team)
    )
    return table(
        'teamTID:ref:TeamList cardKind:ref:PlayerDefineKind cardTID:ref:Player lineupIndex:int position:enum', rows
    )


# Songs


def club_songs(league):
    """For the all-stars the stands sing the songs of all their clubs."""
    rows = [(team.id, team.club['name'], 100, 'Cheer', f'Club_{team.club["id"]}', 10) for team in league.teams.values()]
    rows += [
        (side['id'], club['name'], 100, 'Cheer', f'Club_{club["id"]}', 10)
        for side in ALL_STARS
        for club in league.clubs
        if club['division'] == side['division']
    ]
    return table(
        'teamTID:ref:TeamList name:text volume:int cheerSongPath:text cheerSong:text weight:int',
        rows,
    )


def best_bats(league):
    """The best batter of each club in the last season, wherever he played before."""
    return {team.club['id']: max(team.order, key=lambda card: card.hitting) for team in league.teams.values()}


def star_songs(league):
    stars = best_bats(league)
    rows = ((card.person.id, club, card.person.name, 100, 'Cheer', f'Star_{club}') for club, card in stars.items())
    return table(
        'playerTID:ref:StringPlayer teamGroupTID:ref:TeamGroup name:text volume:int cheerSongPath:text '
        'cheerSong:text',
        rows,
    )
