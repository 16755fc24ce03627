#include "match/screens/pitching/MatchPitcherUI.h"

#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/screens/controls/JoyStickUI.h"
#include "match/screens/controls/ZonePanels.h"
#include "match/screens/pitching/FormationUI.h"
#include "match/screens/pitching/PitchPointUI.h"
#include "match/screens/pitching/PitchThrowAimUI_v2.h"
#include "match/screens/pitching/PitchThrowPointUI.h"
#include "match/screens/pitching/PitcherControlUI.h"
#include "match/screens/pitching/PitcherThrowGaugeUI.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(PitchingScreen)
COMPONENT(MatchPitcherUI)
COMPONENT(MatchPitcherUI_v2)

namespace {
// Degrees from straight up, as seen from behind him.
float ArmAngle(PlayerPitcherHand hand) {
    constexpr float angles[] = {-45, -90, -135, 45, 90, 135};
    return size_t(hand) < std::size(angles) ? angles[+hand] : 0;
}
}  // namespace

void PitchingScreen::LoadZone() {
    NewBases(+Slot::Max);
    joystickUI = LoadUI<JoyStickUI>(Slot::Joystick, "JoyStickUI");
    strikeZoneUI = LoadUI<StrikeZoneUI>(Slot::StrikeZone, "StrikeZoneUI");
    competenceUI = LoadUI<BallCompetenceUI>(Slot::Competence, "BallCompetenceUI");
    hotColdZoneUI = LoadUI<HotColdZoneUI>(Slot::HotColdZone, "HotColdZoneUI");
}

void PitchingScreen::Connect() {
    LoadUI(Slot::MissionGamePlay, "MissionGamePlayInfoUI");
    formationUI = LoadUI<FormationUI>(Slot::Formation, "FormationUI");
    joystickUI->onMoveEvent.Add(Bind(this, [this](Vec2 aim) { pitchThrowPointUI->Refresh(aim); }));
    pitcherControlUI->onChange = Bind(this, &PitchingScreen::OnSelectPitch);
    onCatcherLeadOption = Bind(this, &PitchingScreen::OnCatcherLead);
    Match::Instance::gameInterface().OnResizeStrikeZone.Add(Bind(this, &PitchingScreen::OnCamChange));
    Match::Instance::gameInterface().OnPitchTimeUp.Add(Bind(this, [this] { isActive() ? OnTimeUp() : void(); }));
    SetActiveAll(false);
    pitcherControlUI->Attach(*this);
}

bool PitchingScreen::IsShownIn(State state) const {
    using enum Match::GameStateType;
    return Match::IsAnyOf(state, Ready2Hit, ThrowRelease, ThrowWait, ThrowStart, Throw, ThrowEnd, TurnEnd) &&
           Match::Instance::defenseTeam().isMyTeam();
}

// Hidden panels hear of it too, or a mark of the last pitch would still be there after the play.
void PitchingScreen::OnEnter(State state) {
    if (state == State::ChangePlayer) pitcherControlUI->Select(PitchType::Pitch01);
    SetActive(IsShownIn(state));
    if (!isActive()) return SetActiveAll(false);
    Prepare(state);
    stateUIs.OnEnter(state);
}

bool PitchingScreen::IsIn(State state) { return Match::Instance::gameMgr->GetGameState() == state; }

void PitchingScreen::OnFrame() {
    if (joystickUI && Match::Instance::isValid())
        joystickUI->Refresh(stickGain() * Match::GameManager::stickMoveRate_P);
}

void PitchingScreen::OnSelectPitch() {
    if (isActive()) pitchThrowPointUI->OnSelectedPitchType(pitcherControlUI->selectType());
}

void PitchingScreen::OnCamChange() {
    if (!isActive()) return;
    strikeZoneUI->Refresh();
    pitchThrowPointUI->Reposition();
}

void PitchingScreen::OnCatcherLead(bool isOn) {
    using namespace Match;
    if (isOn != GameSetting::IsPlayOptionCatcherLead)
        GameSetting::UpdateSetting(SettingType::PlayOptionCatcherLead, isOn);
    pitcherControlUI->ShowCatcherLead(isOn);
    if (!isActive() || !IsIn(State::Ready2Hit)) return;
    if (isOn) {
        const PlayerAttribute& arm = *Match::Instance::defenseTeam().pitcher()->playerAttribute;
        const auto call = MatchUtility::CalcCatcherLead(arm.GetStat(MatchUtility::CommandStat(), false));
        if (call.pitchType == PitchType::Max) return;
        pitchThrowPointUI->SetCatcherLead(call.pitchType, call.position);
        pitcherControlUI->Select(call.pitchType);
    } else {
        pitchThrowPointUI->DropCatcherLead();
    }
    joystickUI->MoveStick(Vec2(0));
}

void PitchingScreen::ShowPitchLog(bool isOn) {
    UIUtil::SetActive(strikeZoneUI->pitchLog, isOn);
    competenceUI->SetActive(isOn);
    hotColdZoneUI->SetActive(isOn);
    Match::Instance::gameInterface().OnPitchLog(isOn);
    joystickUI->SetActive(!isOn && IsIn(State::Ready2Hit));
    pitchThrowPointUI->ExplainLead(!isOn && IsIn(State::Ready2Hit));
    formationUI->OnEnter(isOn ? State::None : Match::Instance::gameMgr->GetGameState());
}

void PitchingScreen::OnBalls() {
    joystickUI->SetEnable(false);
    joystickUI->SetActive(false);
    Match::Instance::gameInterface().OnIBBThrow();
}

void PitchingScreen::Pitch(Match::PitchRelease release, bool toRelease) {
    Match::Instance::gameInterface().OnPitch(pitchThrowPointUI->pitchingPosition(), pitcherControlUI->selectType(),
                                             release, toRelease);
}

void MatchPitcherUI::Init() {
    LoadZone();
    pitchThrowPointUI = LoadUI<PitchThrowPointUI>(Slot::PitchingPoint, "PitchThrowPointUI");
    LoadUI<PitchPointUI>(Slot::BallPicker, "PitchPointUI");
    pitcherControlUI = LoadUI<PitcherControlUI>(Slot::ControlButton, "PitcherControlUI");
    pitcherThrowGaugeUI = LoadUI<PitcherThrowGaugeUI>(Slot::PitcherThrowGauge, "PitcherThrowGaugeUI");
    pitcherThrowGaugeUI->onRelease = Bind(this, &MatchPitcherUI::OnPitch);
    Connect();
}

void MatchPitcherUI::Prepare(State state) {
    if (state == State::ThrowRelease) pitcherThrowGaugeUI->OnStart();
    if (state != State::Ready2Hit) return;
    const Match::Player& pitcher = *Match::Instance::defenseTeam().pitcher();
    const PlayerBase& card = *pitcher.playerBase;
    const int pitchLimit = card.GetStat(PlayerDetailStat::P_PitchLimit, Bit32Flag::Of({PlayerBase::Status::Table}));
    const bool isSpent = pitcher.useStamina >= float(pitchLimit);
    pitcherThrowGaugeUI->SetActive(!GameSetting::isAutoPitchRelease);
    pitcherThrowGaugeUI->Apply(PitchingReleaseZoneTBL::GetData(+card.conditionState()),
                               isSpent ? pitcher.fatigue : PitcherThrowGaugeUI::rested,
                               card.conditionState() < ConditionState::Normal);
}

float MatchPitcherUI::stickGain() const { return 1.4f * strikeZoneUI->GetStrikeZoneScale(); }

void MatchPitcherUI::OnPitchPress() {
    if (!IsIn(State::Ready2Hit)) return;
    if (GameSetting::isAutoPitchRelease) return Pitch(Match::PitchRelease::Max);
    Match::Instance::gameInterface().OnPitchRelease();
}

void MatchPitcherUI::OnPitchRelease() {
    if (pitcherThrowGaugeUI) pitcherThrowGaugeUI->OnStop();
}

void MatchPitcherUI::OnAutoRelease(bool isAuto) {
    GameSetting::UpdateSetting(SettingType::AutoPitchRelease, isAuto);
    pitcherThrowGaugeUI->SetActive(!isAuto);
}

void MatchPitcherUI_v2::Init() {
    LoadZone();
    pitchThrowPointUI = needleUI = LoadUI<PitchThrowPointUI_v2>(Slot::PitchingPoint, "PitchThrowPointUI_v2");
    LoadUI<PitchPointUI_v2>(Slot::BallPicker, "PitchPointUI_v2");
    pitcherControlUI = LoadUI<PitcherControlUI_v2>(Slot::ControlButton, "PitcherControlUI_v2");
    if (auto aim = LoadUI<PitchThrowAimUI_v2>(Slot::PitchAim, "PitchThrowAimUI"))
        aim->positionTarget = needleUI->object().FindBelow("PitchPoint");
    Connect();
}

void MatchPitcherUI_v2::Prepare(State state) {
    const Match::Player* pitcher = Match::Instance::defenseTeam().pitcher();
    if (state == State::ThrowRelease && pitcher)
        needleUI->SetReleaseUIInfo(pitcher->GetPitchHandPos(), ArmAngle(pitcher->playerBase->pitcherHand()));
}

void MatchPitcherUI_v2::OnPitchPress() {
    if (IsIn(State::Ready2Hit)) return Pitch(Match::PitchRelease::Normal, true);
    if (IsIn(State::ThrowRelease)) Pitch(needleUI->StopNeedle());
}
