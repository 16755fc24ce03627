#include "match/screens/board/StraightBBMessageUI.h"

#include "foundation/timers/InactiveTimer.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/tables/GameDelayPolicyTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(StraightBBMessageUI)

void StraightBBMessageUI::OnEnter(State state) {
    constexpr float seconds = 4;
    if (state != State::TurnEnd) return;
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const bool isFreeBase = game.hitResult() == Match::HitResult::HitByPitch ||
                            (game.hitResult() == Match::HitResult::Balls && !game.isIBB);
    auto notice = GameDelayPolicyTBL::GetData(GameDelayPolicyType::StraightBB, game.straightBBCount);
    SetActive(false);
    if (Match::Instance::gameMgr->isLocalGame() || !isFreeBase || !Match::Instance::defenseTeam().isControl() ||
        !notice)
        return;
    UIUtil::SetText(text_Message, notice->stringTID, notice->PopupNoticeCount, notice->limit);
    InactiveTimer::SetTime(&object(), seconds);
    SetActive(true);
}
