#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(ScoreType, Any = -1, Draw, Lead, Chase)

// How a game stands, as one of its sides sees it.
struct AISituation {
    static ScoreType TypeOf(int lead) {
        return lead == 0 ? ScoreType::Draw : lead > 0 ? ScoreType::Lead : ScoreType::Chase;
    }

    int runnerState = 0;  // a BaseRunnerState
    int outCount = 0, ballCount = 0, strikeCount = 0;
    ScoreType scoreType = ScoreType::Any;
    int lead = 0;
};

struct AISituationData {
    static constexpr int any = -1;

    int id = 0;
    int runnerState = 0, outCount = 0, strikeCount = 0, ballCount = 0, scoreType = 0;
    int scoreUnitMin = 0, scoreUnitMax = 0;

    bool FitsCounts(const AISituation& now) const;
    bool FitsLead(int lead) const { return lead >= scoreUnitMin && lead <= scoreUnitMax; }

    COLUMNS(id, Skip(1), runnerState, outCount, strikeCount, ballCount, scoreType, scoreUnitMin, scoreUnitMax)
};

// The situations in which the computer thinks of a bunt or a steal, and those that cuts ask for.
class AISituationTBL : public KeyedTable<AISituationTBL, AISituationData, &AISituationData::id, Repeats::Allowed> {
public:
    using KeyedTable::GetData;
    static Row<Data> GetData(const AISituation& now);  // the first that fits
};

struct AIBuntConditionData {
    float contactMax = 0, contactMin = 0, powerMax = 0, speedMin = 0;
    float buntTryMin = 0, buntTryMax = 0;  // percent
    int inning = 0;                        // the last one
    int situationID = 0;

    COLUMNS(contactMax, contactMin, powerMax, speedMin, buntTryMin, buntTryMax, inning, situationID)
};

// Who bunts when.
class AIBuntConditionTBL : public ListTable<AIBuntConditionTBL, AIBuntConditionData> {
public:
    static Row<Data> GetData(float contact, float power, float speed, int inning, int situationID);
};

ENUM(StealChance, Any = -1, Maybe, Success, Impossible)

struct AIRunnerConditionData {
    int runnerBase = 0, runnerSpeedMin = 0, runnerSpeedMax = 0;
    int stealChance = 0;
    float stealTryMin = 0, stealTryMax = 0;  // shares of the pitches, by his sense for it
    int situationID = 0;

    COLUMNS(runnerBase, runnerSpeedMin, runnerSpeedMax, stealChance, stealTryMin, stealTryMax, situationID)
};

// Who steals when.
class AIRunnerConditionTBL : public ListTable<AIRunnerConditionTBL, AIRunnerConditionData> {
public:
    static Row<Data> GetData(int runnerBase, int speed, StealChance chance, int situationID);
};

struct AutoFormationData {
    struct Range {
        int min = 0, max = 0;
        bool Holds(float value) const { return value >= float(min) && value <= float(max); }

        COLUMNS(min, max)
    };
    NESTED_ENUM(Batter, Any, Left, Right)

    int TID = 0, formationGroupTID = 0;
    Range score, inning, outCount, strikeCount, ballCount;
    std::array<int, 8> runnerState{};  // 1 for each BaseRunnerState that it is for
    std::array<Range, 3> runnerSpeed;
    int HitType = 0;
    Range hitterSpeed, hitterPower;

    COLUMNS(TID, formationGroupTID, score, inning, outCount, strikeCount, ballCount, runnerState, runnerSpeed, HitType,
            hitterSpeed, hitterPower, Skip(1))
};

// Where the fielders stand against whom. Of the rows that fit, the lowest TID holds.
class AutoDefenseFormationTBL : public ListTable<AutoDefenseFormationTBL, AutoFormationData> {};
