"""What the growth of cards costs and yields, for every kind, overall and level that a card can have."""
from table import cell, table

GOLD, GEMS = 0, 1
PERCENT = 1_000_000
CLASSES = {1: 101, 2: 101, 3: 201, 4: 201, 5: 202, 6: 203}  # by kind
BETTER_KINDS = 5, 6
MAX_ENHANCE = {1: 5, 2: 5, 3: 7, 4: 8, 5: 10, 6: 10}  # as in PlayerDefineEnhance.csv
OVERALLS = range(30, 101)
# The level to reach: skill points, percent. The last three are for clubs that have everything else.
LESSONS = {2: (20, 100), 3: (40, 80), 4: (80, 60), 5: (160, 50), 6: (300, 50), 7: (450, 45), 8: (600, 40)}
KIND = 'cardKindTID:id'


def worth(kind, overall):
    """In training points: it doubles with each kind, and a point of overall is a hundredth."""
    return round(100 * 2 ** (kind - 1) * (1 + (overall - 60) / 100))


def points():
    cards = [(kind, overall, worth(kind, overall)) for kind in CLASSES for overall in OVERALLS]
    return {
        'MyClubTrainer': table(
            f'{KIND} overall:id adjustStaff:int valueMin:int valueMax:int moneyType:int moneyValue:int',
            ((kind, overall, 0, round(tp * 0.8), round(tp * 1.2), GOLD, 0) for kind, overall, tp in cards),
        ),
        'MyClubMentoring': table(
            f'{KIND} overall:id addPoint:int', ((kind, overall, tp // 5) for kind, overall, tp in cards)
        ),
        'MyClubSkillChange': table(
            f'{KIND} skillCount:id addPoint:int', ((kind, count, 10 * count) for kind in CLASSES for count in range(4))
        ),
    }


def enhancement():
    levels = [(kind, level) for kind, most in MAX_ENHANCE.items() for level in range(most)]
    attempts = [(kind, level, material) for kind, level in levels for material in range(MAX_ENHANCE[kind] + 1)]

    def chances(percent):
        rows = ((kind, level, material, percent(level, material) * PERCENT) for kind, level, material in attempts)
        return table(f'{KIND} targetEnhance:id materialEnhance:id EnhanceProb:long', rows)

    def prices(money, price):
        return table(f'{KIND} enhance:id costType:int cost:int', ((*at, money, price(at[1])) for at in levels))

    def mark(kind, level):
        tier = min(3, (level + 2) // 3)
        layers = (f'{size}-{layer}-{tier}' for layer in ('line', 'sparks') for size in ('small', 'large', 'large'))
        return kind, level, f'C_L_R_TAG_00{level}', *layers

    return {
        'MyClubEnhanceProb': chances(lambda level, material: min(100, max(20, 100 - 10 * level) + 10 * material)),
        'MyClubEnhanceBonusProb': chances(lambda level, material: 10),
        'MyClubEnhanceCost': prices(GOLD, lambda level: 500 * (level + 1)),
        'MyClubEnhanceShieldCost': prices(GEMS, lambda level: 30),
        'MyClubEnhanceCardResource': table(
            f'{KIND} enhance:id nameBG:sprite:PlayerCard nameSmallCardLine:text '
            'nameLargeBaseCardLine:text nameLargeSECardLine:text '
            'nameSmallCardEffect:text nameLargeBaseCardEffect:text nameLargeSECardEffect:text',
            (mark(kind, level + 1) for kind, level in levels),
        ),
    }


# What a first upgrade costs, by kind: the further it leads, the dearer. The market asks about as much for such a card.
UPGRADES = {1: 170000, 2: 140000, 3: 60000, 4: 35000}
GOLD_OF_GEM = 200
# The two ways: what they cost in money of their own, and the percent that either better kind comes of it.
NORMAL, UNIQUE = 1, 2
WAYS = {
    NORMAL: (GOLD, lambda gold: gold, {5: 88, 6: 12}),
    UNIQUE: (GEMS, lambda gold: gold // GOLD_OF_GEM + 25, {5: 65, 6: 35}),
}
GOOD, BEST = BETTER_KINDS
SECOND_UPGRADE = 180000  # from the good card to the best one, for certain


def upgrades():
    """Every player has both better cards of his season. The unique way is for those who hope for the best one."""
    tid = 1
    first = (
        (tid, kind, way, money, price(gold), CLASSES[better], better, percent * PERCENT)
        for kind, gold in UPGRADES.items()
        for way, (money, price, odds) in WAYS.items()
        for better, percent in odds.items()
    )
    second = (tid, GOOD, NORMAL, GOLD, SECOND_UPGRADE, CLASSES[BEST], BEST, 100 * PERCENT)
    return {
        'MyClubPromoteType': table(f'TID:id {KIND}', ((tid, kind) for kind in BETTER_KINDS)),
        'MyClubPromote': table(
            f'TID:id {KIND} type:id moneyType:int moneyValue:int classTID:ref:PlayerDefineClass growCardKindTID:id '
            'getProb:long',
            (*first, second),
        ),
    }


# The detail ratings in their order: the id of the name, and what it is good for.
DETAILS = (
    (900010, 'Puts the bat on more pitches.'),
    (900011, 'Steers the ball where he wants it.'),
    (900012, 'The ball leaves his bat faster.'),
    (900013, 'His fly balls carry further.'),
    (900014, 'Sees sooner what pitch is coming.'),
    (900015, 'Tells balls from strikes.'),
    (900016, 'Reads the play and takes the extra base.'),
    (900017, 'Gets a better jump when he steals.'),
    (900018, 'Drops and fumbles fewer balls.'),
    (900019, 'Reaches balls that get past others.'),
    (900020, 'His throws arrive sooner.'),
    (900021, 'His throws find the glove.'),
    (900026, 'Hits his spots with nobody on base.'),
    (900027, 'Hits his spots with runners in scoring position.'),
    (901001, 'His fastballs are harder to drive.'),
    (901002, 'His breaking balls are harder to drive.'),
    (900028, 'Throws more pitches before he tires.'),
    (900029, 'Is fit again sooner after a game.'),
    (900024, 'Keeps his form when things go wrong.'),
    (900025, 'Lets fewer pitches slip.'),
)
COMMON, PITCHER, BATTER = range(3)
# Name, who can have it, the two details that it raises by its level, and what he does. Its icon is skill-NUMBER.
SKILLS = (
    ('Sweet Spot', BATTER, (0, 1), 'Meets the ball squarely, wherever it comes.'),
    ('Slugger', BATTER, (2, 3), 'Swings for the seats.'),
    ('Eagle Eye', BATTER, (4, 5), 'Picks up the seams as the ball leaves the hand.'),
    ('Green Light', BATTER, (6, 7), 'Never waits for a sign to run.'),
    ('Line Driver', BATTER, (0, 2), 'Hits it hard and on a rope.'),
    ('Table Setter', BATTER, (1, 5), 'Finds a way to first base.'),
    ('Gap Hunter', BATTER, (3, 6), 'Splits the outfielders and thinks of third.'),
    ('Painter', PITCHER, (12, 13), 'Lives on the corners of the plate.'),
    ('Flamethrower', PITCHER, (14, 15), 'Everything he throws has bite.'),
    ('Workhorse', PITCHER, (16, 17), 'Gives the bullpen a night off.'),
    ('Ice Veins', PITCHER, (18, 19), 'Nothing rattles him.'),
    ('Escape Artist', PITCHER, (13, 18), 'Is at his best with the bases full.'),
    ('Snapdragon', PITCHER, (15, 19), 'His breaking ball drops off the table.'),
    ('Bulldog', PITCHER, (14, 16), 'Goes after hitters, inning after inning.'),
    ('Soft Hands', COMMON, (8, 9), 'Makes the hard play look easy.'),
    ('Cannon', COMMON, (10, 11), 'Runners think twice.'),
    ('Quick Release', COMMON, (9, 11), 'The ball is hardly in his glove at all.'),
    ('Sure Out', COMMON, (8, 10), 'What comes his way is an out.'),
)
DETAIL_TEXTS, SKILL_NAMES, SKILL_TEXTS = 836100, 836200, 836300


def training_stats():
    rows = (
        (detail // 2, 900000 + detail // 2, detail, name, cell(text), DETAIL_TEXTS + detail)
        for detail, (name, text) in enumerate(DETAILS)
    )
    return table(
        'playerStat:int playerStatNameID:ref:String|UIString detailStat:id detailStatNameID:ref:String|UIString '
        'detailStatDesc:text detailStatDescID:ref:String',
        rows,
    )


def skills():
    """A skill's id is its number and its level: 73 is the seventh at level 3. The auction pays by its grade."""

    def row(number, level):
        _, who, details, _ = SKILLS[number - 1]
        effects = [value for detail in details for value in (DETAILS[detail][0], detail, 2 * level - 1)]
        tid = number * 10 + level
        following = tid + 1 if level + 1 in LESSONS else 0
        grade = (level + 1) // 2
        head = tid, number, SKILL_NAMES + number, SKILL_TEXTS + number, who, grade, 0, 0, 1, level
        return *head, 0, 0, 0, 0, *effects, 0, -1, 0, following, f'skill-{number}'

    added = ' '.join(f'nameTID{i}:ref:String|UIString? statType{i}:int statValue{i}:int' for i in (1, 2, 3))
    return table(
        'tID:id groupID:int nameTID:ref:String descTID:ref:String posType:int grade:int condition:int '
        'conditionValue:int defaultLevel:int level:int activeCondition1:int activeConditionValue1:int activeCondition2:int '
        f'activeConditionValue2:int {added} nextLevelTID:int icon:sprite:MyClub',
        (row(number, level) for number in range(1, len(SKILLS) + 1) for level in (1, *LESSONS)),
    )


def texts():
    rows = [(DETAIL_TEXTS + detail, text) for detail, (_, text) in enumerate(DETAILS)]
    for number, (name, *_, text) in enumerate(SKILLS, 1):
        rows += [(SKILL_NAMES + number, name), (SKILL_TEXTS + number, text)]
    return table('stringID:id szString:text', ((tid, cell(text)) for tid, text in sorted(rows)))


def tables():
    lessons = ((kind, level, sp, percent * PERCENT) for kind in CLASSES for level, (sp, percent) in LESSONS.items())
    return {
        **points(),
        **enhancement(),
        **upgrades(),
        'MyClubTrainingStat': training_stats(),
        'MyClubPlayerSkillList': skills(),
        'MyClubTutoring': table(f'{KIND} level:id needPoint:int successProb:long', lessons),
        'String/Skills': texts(),
    }
