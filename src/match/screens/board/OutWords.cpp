#include "match/screens/board/OutWords.h"

#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "foundation/AppString.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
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
            return BaseWords(runner->targetBase);
    return 0;
}
}  // namespace

std::string OutWords() {
    const int outs = AIFunc::GetRunnerCount(Engine::RunnerCountType::dead);
    const int words = outs > 2 ? Texts::triplePlay : outs == 2 ? Texts::doublePlay : WordsForOnlyOut();
    return words ? AppString::GetString(words) : "";
}
}  // namespace Match
