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

// Of a fly the batter is out by itself, and a throw that is on its way changes nothing until it is caught.
void DefenserControlUI::ShowOuts() {
    const Engine::DefenseManager& defense = Engine::Instance::DEFENSE_MANAGER();
    const bool isOnItsWay = Engine::Plans::Throw().isRunning() || Engine::Plans::Receive().isRunning();
    const bool isInAir = !defense.holder() && Engine::Plans::Catch().IsFly();
    if (isOnItsWay) return;
    for (int index = 0; index < int(button_Bases.size()); ++index)
        Light(index,
              !isInAir && defense.TIME_EXPECT_MANAGER().IsOutAt(Match::MBaseType(+Match::MBaseType::Base1 + index)));
}

void DefenserControlUI::Light(int index, bool isOut) {
    constexpr int chalk = 1, ink = 8;
    if (std::exchange(isLit[index], isOut) == isOut) return;
    const Ref<Button>& button = button_Bases[index];
    UIUtil::SetImage(button->object().GetBelow<Image>(), UIUtil::GetAtlas("InGame"),
                     isOut ? "round-small-main" : "round-small-second");
    for (const Ref<Graphic>& sign : {button->label, Ref<Graphic>(button->icon.get())})
        UIUtil::SetColor(sign, isOut ? ink : chalk);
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
