#include "match/screens/field/DefenserControlUI.h"

#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/MatchBoard.h"
#include "ui/UIUtil.h"

COMPONENT(DefenserControlUI)

bool DefenserControlUI::IsShownIn(State state) const {
    const Match::GameManager& game = *Match::Instance::gameMgr;
    return state == State::Control && game.isManualGame() && game.defenseTeam().isMyTeam() && !game.isAutoDefense();
}

void DefenserControlUI::Apply(State) {
    earlyOrder = Match::MBaseType::None;
    UIUtil::SetActive(button_Relay, !Match::Instance::gameInfo().isSteal());
    UIUtil::SetButtonName(button_Relay, Match::AIFunc::IsInfieldHit() ? Texts::throwBall : Texts::relay);
}

void DefenserControlUI::OnThrow(Match::MBaseType base) {
    earlyOrder = Engine::Instance::DEFENSE_MANAGER().holder() ? Match::MBaseType::None : base;
    Match::Instance::gameInterface().OnThrow(base);
}

// A ball that gets away makes the fielders forget his order. He still means it.
void DefenserControlUI::OnUpdate(State) {
    const Engine::DPlayer* holder = Engine::Instance::DEFENSE_MANAGER().holder();
    if (!holder || earlyOrder == Match::MBaseType::None) return;
    const Match::MBaseType order = std::exchange(earlyOrder, Match::MBaseType::None);
    if (Engine::Plans::LooseBall().PlayDone && holder->IsBallHaveState()) OnThrow(order);
}

void DefenserControlUI::OnRelay() {
    OnThrow(Match::AIFunc::IsInfieldHit() ? Match::MBaseType::Base1 : Match::MBaseType::Relay);
}
