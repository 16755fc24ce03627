#include "match/screens/field/DefenserControlUI.h"

#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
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

// A throw that is on its way changes nothing until it is caught. But who runs on from a pick-off starts as it leaves
// the hand, and a light that waits for the catch comes too late. What can't be pressed in time stays dark.
void DefenserControlUI::ShowOuts() {
    constexpr float reaction = 0.5f;
    const auto& received = Engine::Plans::Receive();
    if (Engine::Plans::Throw().isRunning() || (received.isRunning() && !received.Info.IsHold)) return;
    const auto& race = Engine::Instance::DEFENSE_MANAGER().TIME_EXPECT_MANAGER();
    for (size_t index = 0; index < button_Bases.size(); ++index) {
        const auto base = Match::MBaseType(+Match::MBaseType::Base1 + int(index));
        const bool isOut = race.IsOutAt(base, isLit[index] ? 0 : reaction);
        if (isLit[index] != isOut) {
            isLit[index] = isOut;
            Light(button_Bases[index], isOut);
        }
    }
}

void DefenserControlUI::Light(const Ref<Button>& base, bool isOut) {
    constexpr int chalk = 1, ink = 8;
    if (!base) return;
    UIUtil::SetImage(base->object().GetBelow<Image>(), UIUtil::GetAtlas("InGame"),
                     isOut ? "round-small-main" : "round-small-second");
    UIUtil::SetColor(base->label, isOut ? ink : chalk);
    UIUtil::SetColor(Ref<Graphic>(base->icon.get()), isOut ? ink : chalk);
}

// A ball that gets away makes the fielders forget his order. He still means it.
void DefenserControlUI::OnUpdate(State) {
    ShowOuts();
    const Engine::DPlayer* holder = Engine::Instance::DEFENSE_MANAGER().holder();
    if (!holder || earlyOrder == Match::MBaseType::None) return;
    const Match::MBaseType order = std::exchange(earlyOrder, Match::MBaseType::None);
    if (Engine::Plans::LooseBall().PlayDone && holder->IsBallHaveState()) OnThrow(order);
}

void DefenserControlUI::OnRelay() {
    OnThrow(Match::AIFunc::IsInfieldHit() ? Match::MBaseType::Base1 : Match::MBaseType::Relay);
}
