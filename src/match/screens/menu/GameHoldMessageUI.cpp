#include "match/screens/menu/GameHoldMessageUI.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/tables/GameDelayPolicyTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchMenu.h"
#include "ui/UIUtil.h"

COMPONENT(GameHoldMessageUI)

void GameHoldMessageUI::OnEnter(State state) {
    if (state == State::Hold) StatePanel::OnEnter(state);
}

bool GameHoldMessageUI::IsShownIn(State) const {
    return Match::Instance::gameMgr->isNetworkGame() && Match::Instance::defenseTeam().isControl();
}

void GameHoldMessageUI::Apply(State) {
    constexpr int few = 6;
    timeLeft = 4;
    const int thrown = Match::Instance::gameInfo().holdCount;
    const int limit = GameDelayPolicyTBL::GetLimit(GameDelayPolicyType::Hold), left = limit - thrown;
    UIUtil::SetText(txt_Count, left < few ? Texts::fewChangesLeft : Texts::changesLeft, left, limit);
    const auto notice = GameDelayPolicyTBL::GetData(GameDelayPolicyType::Hold, thrown);
    UIUtil::SetActive(txt_Notice, bool(notice));
    if (notice) UIUtil::SetText(txt_Notice, notice->stringTID);
}

void GameHoldMessageUI::OnUpdate(State) {
    timeLeft -= Clock::Delta();
    if (timeLeft <= 0) SetActive(false);
}
