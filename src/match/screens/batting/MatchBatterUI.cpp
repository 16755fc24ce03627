#include "match/screens/batting/MatchBatterUI.h"

#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "match/rules/GameUtil.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/atbat/BatAim.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"

COMPONENT(MatchBatterUI)

using namespace Match;

void MatchBatterUI::Init() {
    NewBases(+MatchUI::Max);
    joystickUI = LoadUI<JoyStickUI>(MatchUI::Joystick, "JoyStickUI");
    strikeZoneUI = LoadUI<StrikeZoneUI>(MatchUI::StrikeZone, "StrikeZoneUI");
    competenceUI = LoadUI<BallCompetenceUI>(MatchUI::Competence, "BallCompetenceUI");
    hotColdZoneUI = LoadUI<HotColdZoneUI>(MatchUI::HotColdZone, "HotColdZoneUI");
    controlButtonUI = LoadUI<BatterControlUI>(MatchUI::ControlButton, "BatterControlUI");
    batterIndicatorUI = LoadUI<BatterIndicatorUI>(MatchUI::BattingPoint, "BatterIndicatorUI");
    predictionUI = LoadUI<GuessHitUI>(MatchUI::Prediction, "GuessHitUI");
    LoadUI(MatchUI::BallPicker, BatAim::isNewScheme() ? "PitchPointUI_v2" : "PitchPointUI");
    LoadUI(MatchUI::MissionGamePlay, "MissionGamePlayInfoUI");
    if (!BatAim::isNewScheme() || Match::Instance::gameMgr->isDerby())
        LoadUI(MatchUI::TimingContact, "TimingContactUI");

    controlButtonUI->Initialize(this);
    joystickUI->onBeginEvent.Add([this] { controlButtonUI->SetActive_Contact(false); });
    joystickUI->onMoveEvent.Add([this](Vec2 aim) { OnAim(aim); });
    joystickUI->onEndEvent.Add([this] { controlButtonUI->SetActive_Contact(true); });
}

bool MatchBatterUI::IsShownIn(State state) const {
    using enum GameStateType;
    const GameInfo& info = Match::Instance::gameInfo();
    if (!Match::Instance::attackTeam().isMyTeam()) return false;
    if (state == TurnEnd) return !info.isHit() && !info.isFoul() && info.isSteal();
    return IsAnyOf(state, Ready2Hit, ThrowWait, ThrowStart, Throw, ThrowEnd);
}

void MatchBatterUI::OnEnter(State state) {
    SetActive(IsShownIn(state));
    if (!isActive()) return;
    stateUIs.OnEnter(state);
    if (state == State::ThrowWait && !BatAim::isByHand()) TrackPitch(Clock::GameTime());
}

void MatchBatterUI::OnFrame() {
    if (joystickUI && Match::Instance::isValid()) joystickUI->Refresh(stickGain());
}

void MatchBatterUI::OnUpdate(State state) {
    stateUIs.OnUpdate(state);
    AimBat(Clock::GameTime());
}

void MatchBatterUI::AimBat(double seenTime) {
    GameManager& game = *Match::Instance::gameMgr;
    if (game.GetGameState() != State::Throw || game.gameInfo->isSwing) return;
    if (BatAim::isByHand())
        joystickUI->Refresh(stickGain());
    else
        TrackPitch(seenTime);
    game.gameAct->batting.hitIndicatorPos = batterIndicatorUI->position();
}

// By the ball's own clock, so that neither the frame rate nor a pause changes how far he gets.
void MatchBatterUI::TrackPitch(double seenTime) {
    GameManager& game = *Match::Instance::gameMgr;
    const Batting& batting = game.gameAct->batting;
    const bool hasGuessed = BatAim::isNewScheme() && BatAim::isGuessing();
    const Vec2 from = hasGuessed ? batting.predictionPos : MatchUtility::strikeZoneCenter();
    if (game.GetGameState() != State::Throw) return batterIndicatorUI->SetPosition(from);

    const float flown = GameUtil::SeenPitchTime(seenTime) / game.gameInfo->pitchInfo().ballReachTime;
    const float quickness =
        game.attackTeam().curBatter()->playerAttribute->GetAttrib(Engine::ActorAttributeType::B_ChaseAccelRate);
    batterIndicatorUI->SetPosition(glm::mix(from, batting.autoTrackingPos, std::clamp(flown * quickness, 0.0f, 1.0f)));
}

float MatchBatterUI::stickGain() const {
    constexpr float classicRate = 0.7f;
    const float rate = BatAim::isNewScheme() ? 1 : classicRate * strikeZoneUI->GetStrikeZoneScale();
    return rate * GameManager::stickMoveRate_B;
}

void MatchBatterUI::OnAim(Vec2 aim) {
    if (predictionUI->isActive()) predictionUI->Refresh(aim);
    if (BatAim::isByHand()) batterIndicatorUI->Refresh(aim);
}

void MatchBatterUI::OnAutoContact() {
    joystickUI->OnEnter(State::Ready2Hit);
    predictionUI->OnEnter(State::Ready2Hit);
    batterIndicatorUI->OnEnter(State::Ready2Hit);
}

void MatchBatterUI::ShowPitchLog(bool isOpen) {
    strikeZoneUI->pitchLog->SetActive(isOpen);
    competenceUI->SetActive(isOpen);
    hotColdZoneUI->SetActive(isOpen);
    Match::Instance::gameInterface().OnPitchLog(isOpen);
    if (Match::Instance::gameMgr->GetGameState() != State::Ready2Hit) return;
    joystickUI->SetActive(!isOpen);
    predictionUI->SetActive(!isOpen);
}
