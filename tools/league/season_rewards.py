"""What a season pays. All but the first title's pack is gold, since the screens that sum it up know nothing else."""
from season_tables import GAMES
from table import table

GOLD, STAR_PACK = 1, 34  # Item
FIRST_TITLE = {1: 1, 2: 1, 3: 2, 4: 3, 5: 4, 6: 5, 7: 1}  # star packs, by level
PAYING_LEVELS = range(1, 7)
PLAY_TYPES = BY_HAND, SIMULATED, QUICK = range(3)
RESULTS = WIN, LOSS, DRAW = range(3)
GAME_GOLD = {WIN: 600, LOSS: 300, DRAW: 450}  # for one that the computer plays
GOLD_BY_HAND = {WIN: 2100, LOSS: 1050, DRAW: 1575}  # for one that he plays himself
EXP_BY_HAND = {WIN: 120, LOSS: 60, DRAW: 90}  # as for a quick match of nine innings
EXP_WATCHED = 20
AWARDS = range(1, 30)  # PlayerAwardType

# For each game that the level has. A good place buys a player who makes the club better, a title one of its best.
PENNANT_RANKS = 450, 380, 320, 260, 220, 180, 150, 120, 100, 80
POST_SEASON_RANKS = 900, 450, 270, 170, 110
AWARD = 30
# How much of that a level pays. A strong club earns little where it can't lose, or it would never leave the sandlot.
NINTHS = {1: 2, 2: 3, 3: 4, 4: 6, 5: 8, 6: 9, 7: 9}

ITEM = 'itemTID:ref:Item itemCount:int'


def game_gold(level, kind, result):
    return (GOLD_BY_HAND if kind == BY_HAND else GAME_GOLD)[result] * (4 + level) // 5


def game_exp(kind, result):
    return EXP_BY_HAND[result] if kind == BY_HAND else EXP_WATCHED


def length(level):
    return GAMES[level] if level in PAYING_LEVELS else 4


def prize(level, gold):
    """For a whole season."""
    return gold * length(level) * NINTHS[level] // 9


def tables():
    return {
        'SeasonResultGame': table(
            'seasonLV:int gameType:int winLose:int expValue:int goldValue:int',
            (
                (level, kind, result, game_exp(kind, result), game_gold(level, kind, result))
                for level in PAYING_LEVELS
                for kind in PLAY_TYPES
                for result in RESULTS
            ),
        ),
        'SeasonGameReward': table(
            'playType:int level:int '
            + ' '.join(f'itemTID_{result}:ref:Item itemCount_{result}:int' for result in ('win', 'draw', 'lose')),
            (
                (kind, level, *(n for result in (WIN, DRAW, LOSS) for n in (GOLD, game_gold(level, kind, result))))
                for level in PAYING_LEVELS
                for kind in PLAY_TYPES
            ),
        ),
        'SeasonPennantRaceReward': table(
            f'seasonLV:int teamRank:int {ITEM}',
            (
                (level, rank, GOLD, prize(level, gold))
                for level in PAYING_LEVELS
                for rank, gold in enumerate(PENNANT_RANKS, 1)
            ),
        ),
        'SeasonPostSeasonReward': table(
            f'teamRank:int seasonLV:int {ITEM}',
            (
                (rank, level, GOLD, prize(level, gold))
                for level in GAMES
                for rank, gold in enumerate(POST_SEASON_RANKS, 1)
            ),
        ),
        'SeasonWinFirstReward': table(
            f'seasonLV:int isFirst:int {ITEM}', ((level, 1, STAR_PACK, packs) for level, packs in FIRST_TITLE.items())
        ),
        'SeasonPlayerReward': table(
            f'seasonLevel:int awardType:int ranking:int {ITEM}',
            ((level, award, 1, GOLD, prize(level, AWARD)) for level in GAMES for award in AWARDS),
        ),
    }
