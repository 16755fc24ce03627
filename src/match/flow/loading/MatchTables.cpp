#include "match/flow/loading/MatchTables.h"

#include <span>

#include "foundation/tables/TableRegister.h"
#include "match/presentation/direction/IngameDirectionInfoTBL.h"
#include "match/rules/tables/AILevelTables.h"
#include "runtime/base/Error.h"
#include "runtime/base/Format.h"

namespace Match {
namespace {
// A table of named numbers empties itself when it is short, so one row shows that all are there.
struct NeededTable {
    const char* name;
    int leastRows = 1;
};

constexpr NeededTable ofEveryMatch[] = {{"DefaultCommonTBL"}, {"DefaultPitcherTBL"}, {"DefaultBatterTBL"},
                                        {"IngameCommonTBL"},  {"ConditionBuffTBL"},  {"OverStatValueTBL"}};

constexpr NeededTable ofPlayedMatch[] = {
    // The duel
    {"AddPitcherTBL"},
    {"AddBatterTBL"},
    {"CorrectionStatValueTBL"},
    {"CorrectionScoreConfirmTBL"},
    {"BallDataZeroTBL"},
    {"AIBatterPlayTBL", +AIBatterPlayType::Max},
    {"AIPitcherPlayTBL", +AIPitcherPlayType::Max},
    {"AIRunnerTBL", +AIRunnerType::Max},
    // The ball and the bodies
    {"BallPhysicsConstantsTBL"},
    {"SliceBattedBallTBL"},
    {"AnimatorStateTBL"},
    // The runners
    {"BatterConstTBL"},
    {"DefaultRunnerConstTBL"},
    {"AddRunnerConstTBL"},
    {"OffenseConstTBL"},
    {"RunnerMotionConstTBL"},
    {"RunnerEventMotionTBL"},
    {"RunnerReachMotionTBL"},
    {"RunPathTBL"},
    // The fielders
    {"DefaultDefenderTBL"},
    {"AddDefenderTBL"},
    {"AIDefenseConstTBL"},
    {"DefenseFormationTBL"},
    {"DHitCatchMotionInfoTBL"},
    {"DThrowMotionInfoTBL"},
    {"DThrowMotionConditionTBL"},
    {"DThrowCatchMotionInfoTBL"},
    {"DThrowCatchMotionConditionTBL"},
    {"DTagCastMotionInfoTBL"},
    {"DTagCastMotionConditionTBL"},
    // The states
    {"HLDefineTBL"},
    {"IngameDirectionInfoTBL", +IngameDirectionInfo::Max - 1},
};

void CheckTables(std::span<const NeededTable> needed) {
    for (auto [name, leastRows] : needed) {
        const auto& table = dynamic_cast<const TableRows&>(TableRegister::Find(name));
        if (int(table.count()) < leastRows)
            throw Error(Format("no match can be played: the table {0} is missing or short of rows", table.file()));
    }
}
}  // namespace

void CheckMatchTables(bool isSimulator) {
    CheckTables(ofEveryMatch);
    if (!isSimulator) CheckTables(ofPlayedMatch);
}
}  // namespace Match
