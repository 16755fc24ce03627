#include "match/screens/board/OutWords.h"

#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "foundation/AppString.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "runtime/base/Format.h"
#include "texts/MatchBoard.h"
#include "texts/String.h"

namespace Match {
namespace {
int CatchWords() {
    const int catcher = +Engine::Instance::DEFENSE_MANAGER().BallHavePlayer;
    return catcher < +ePP_P || catcher > +ePP_RF ? 0 : Texts::caughtByPitcher + catcher - +ePP_P;
}

int BaseWords(MBaseType base) {
    return base < MBaseType::Base1 || base > MBaseType::BaseH ? 0 : Texts::outAtFirst + +base - +MBaseType::Base1;
}

int WordsForOnlyOut() {
    if (Instance::gameInfo().hitResult() == HitResult::FlyOut) return CatchWords();
    for (E_PLAYER_POSITION role : offenseRoles)
        if (const auto* runner = Engine::Instance::GetRunner(role); runner && runner->isOut)
            return BaseWords(runner->targetBase) + (IsOutAfterAHit() ? Texts::hitButOutAtFirst - Texts::outAtFirst : 0);
    return 0;
}
}  // namespace

bool IsOutAfterAHit() {
    const auto* batter = Engine::Instance::GetRunner(ePP_BATTER);
    const GameInfo& game = Instance::gameInfo();
    return game.isHit() && game.hitResult() != HitResult::FlyOut && batter && batter->currentBase >= MBaseType::Base1 &&
           ActState::BaseOfHit(*batter) != MBaseType::None && !AIFunc::IsDoublePlay();
}

std::string OutWords() {
    const int outs = AIFunc::GetRunnerCount(Engine::RunnerCountType::dead);
    const int words = outs > 2 ? Texts::triplePlay : outs == 2 ? Texts::doublePlay : WordsForOnlyOut();
    return words ? AppString::GetString(words) : "";
}

std::string ErrorWords() {
    for (E_PLAYER_POSITION role : fielderRoles) {
        const auto* fielder = Engine::Instance::GetDPlayer(role);
        const Player* player = Instance::GetPlayer(role);
        if (fielder && player && fielder->ErrorCount > 0)
            return Format(AppString::GetString(Texts::errorBy), player->name());
    }
    return "";
}

std::string OutReason() {
    constexpr float steep = 50, besideHim = 4, farAway = 12;  // degrees, metres
    const Vec3 run = Engine::Plans::Catch().CatchPos() - Engine::Plans::Catch().StartPos();
    const float metres = glm::length(Vec2(run.x, run.z));
    const bool isFly = Instance::gameInfo().hitResult() == HitResult::FlyOut;
    if (isFly && Instance::gameInfo().hitInfo().LHValue > steep) return AppString::GetString(Texts::inTimeButTooHigh);
    if (metres <= besideHim) return AppString::GetString(Texts::inTimeButAtFielder);
    if (!isFly) return AppString::GetString(Texts::inTimeButOnGround);
    if (metres < farAway) return AppString::GetString(Texts::inTimeButWithinReach);
    return Format(AppString::GetString(Texts::inTimeButHeRan), int(metres));
}
}  // namespace Match
