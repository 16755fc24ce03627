#pragma once
#include "foundation/tables/Table.h"
#include "match/presentation/sound/CommentarySituation.h"

// What must be so for a line to be spoken. CommentaryFunc tells what the parameter of each kind means.
ENUM(CommentatorFuncType, Random, MatchType, PreInningScored, OverTime, GameResult, OutCount, Runner, BatterAdmission,
     ThreeBA_OrMore, HomerunBefore, RunnerExist, FirstBall, BallCount, BallJudge, HoldBase, FoulDirection,
     BuntDirection, InFieldHitDirection, OutFieldHitDirection, DefenderCatch, Hit, Homerun, FoulCall, Error, HustlePlay,
     DefenderThrow, DefenderThrowResult, HoldJudge, Steal, StealSuccess, StealFail, ScoreType, LoseScoreType, Score,
     PlayerCondition, Max)

// What is said about a situation: one line of each group, in turn.
struct CommentatorData {
    static constexpr int commentatorListMax = 10;

    CommentarySituation Type{};
    int commentatorTypeTID = 0;
    int Priority = 0;
    std::array<int, commentatorListMax> CommentatorList{};

    void ReadColumns(Cells& cells);

protected:
    void ReadGroups(Cells& cells);
};

struct CommentatorHLData : CommentatorData {
    void ReadColumns(Cells& cells);
};

// One recording.
struct CommentatorListData {
    int groupTID = 0;
    std::string path, name;
    float delay = 0;     // the pause before it
    bool repeat = true;  // else it is heard once a match
    CommentatorFuncType Func{};
    int Param = 0;

    bool isSilence() const { return name == "Silence"; }
    void ReadColumns(Cells& cells);
};

// These two hold the files of one pair of commentators, and nothing until a match asks for them.
class CommentatorTBL : public KeyedTable<CommentatorTBL, CommentatorData, &CommentatorData::Type, Repeats::Allowed> {
public:
    bool Initialize() override { return true; }
    static bool LoadData(int commentatorType);
    static Row<CommentatorData> GetCommentatorData(CommentarySituation situation) { return GetData(+situation); }

private:
    int level = 0;
};

class CommentatorListTBL : public GroupTable<CommentatorListTBL, CommentatorListData, &CommentatorListData::groupTID> {
public:
    bool Initialize() override { return true; }
    static bool LoadData(int commentatorType);

private:
    int curCommentary = 0;
};

// The situations of highlights, for all commentators.
class CommentatorHLTBL : public ListTable<CommentatorHLTBL, CommentatorHLData> {
public:
    CommentatorHLTBL() : ListTable("Commentator_HL") {}
    static Row<CommentatorData> GetCommentatorData(int commentatorType, CommentarySituation situation);
};
