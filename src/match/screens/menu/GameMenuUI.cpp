#include "match/screens/menu/GameMenuUI.h"

#include "facts/match/DataManager.h"
#include "facts/match/FlowTables.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/MatchMenu.h"
#include "ui/ScreenToolTip.h"
#include "ui/UIUtil.h"

COMPONENT(GameMenuUI)

namespace {
// The other halves go by quickly. Who stopped them could only watch, or would play what he has left to the computer.
bool isHalfPlayed() {
    const Match::PlayStyle style = Match::Instance::gameInfo().playStyle;
    return style == Match::PlayStyle::All ||
           (style == Match::PlayStyle::Attack) == Match::Instance::attackTeam().isMyTeam();
}
}  // namespace

void GameMenuUI::Init() {
    const bool isNetworkGame = Match::Instance::gameMgr->isNetworkGame();
    UIUtil::SetActive(txt_ChangeCount, isNetworkGame);
    if (isNetworkGame) {  // nothing waits for him
        tip_Pause->stringTID = Texts::menuOfMatch;
        button_Change->object().Get<ScreenToolTip>()->stringTID = Texts::timeOutToSubstitute;
    }
    Apply(State::None);
}

bool GameMenuUI::IsShownIn(State state) const {
    using enum State;
    if (Match::Instance::gameMgr->isReplayGame()) return false;  // it has its own way out
    return Match::Instance::gameMgr->isSimulationGame() ||
           Match::IsAnyOf(state, Ready2Hit, ThrowRelease, ThrowWait, ThrowStart, Throw, Hit, Hold, Control, ControlEnd);
}

void GameMenuUI::OnEnter(State state) {
    using enum State;
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const bool isCameraFree = Match::IsAnyOf(state, Ready2Hit, ThrowRelease, ThrowWait, ThrowStart, Hit);
    UIUtil::SetActive(button_Camera, match.isSimulationGame() || (match.isViewGame() && isCameraFree));
    StatePanel::OnEnter(state);
}

// Who turns to something else finds the match paused, unless nothing of it is left to see. The back key pauses it even
// then: it gets there without the menu.
bool GameMenuUI::Shuts() {
    const auto& replays = DataCenter::Inst::replayMgr;
    const bool isOver =
        Match::IsDecided(Match::Instance::gameMgr->GetGameState()) && !(replays && replays->isReelDue());
    return !isOver && StatePanel::Shuts();
}

void GameMenuUI::Apply(State state) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const int pausesLeft = match.myTeam().pauseCount;
    const bool mayChange =
        !match.isViewGame() && !match.isSimulationGame() &&
        (match.curModuleType() != Match::PlayModuleType::NetPlay || (pausesLeft > 0 && match.myTeam().isControl()));
    UIUtil::SetButtonEnabled(button_Change, state == State::Ready2Hit && mayChange);
    if (!Match::IsAnyOf(state, State::Ready2Hit, State::None)) return;

    ApplyToggleActive();
    ApplyToggleIsOn();
    UIUtil::SetActive(button_Change, match.gameMode() != Match::GameMode::Tutorial && !match.isDerby());
    UIUtil::SetActive(button_Guide, bool(onTutorialGuide));
    UIUtil::SetText(txt_ChangeCount, "({0}/{1})", pausesLeft,
                    IngameCommonTBL::GetData(IngameCommonData::VsUser_SubstituteCount));
}

void GameMenuUI::ApplyToggleActive() {
    using enum Match::GameMode;
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::GameMode mode = match.gameMode();
    bool canPlay = mode != Championship && mode != Tutorial && isHalfPlayed();
    bool canAuto = mode != Championship && mode != Tutorial && mode != QuickMatch;
    if (mode == MyClub && match.gameSubMode() == Match::GameSubMode::MyClub_Season) {
        const auto& season = DataCenter::Inst::myClubSeasonMgr;
        canAuto = season && season->scheduleMgr.isGameReward();
    } else if (mode == MyClub) {
        canPlay = Match::Instance::dataMgr->playType != Match::PlayType::Simulation;
        canAuto = false;
    }
    if (match.isDerby()) canPlay = canAuto = false;
    const bool isHandWayOut = match.curModuleType() == Match::PlayModuleType::SingleHighlight;  // and the only one
    UIUtil::SetActive(toggle_Manual, canPlay && !Match::Instance::gameInterface().isPenalty);
    UIUtil::SetActive(toggle_View, canPlay && !isHandWayOut);
    UIUtil::SetActive(toggle_Auto, canAuto && !isHandWayOut);
}

void GameMenuUI::ApplyToggleIsOn() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    isApplying = true;
    toggle_Manual->SetOn(match.isManualGame());
    toggle_View->SetOn(match.isViewGame());
    toggle_Auto->SetOn(match.isSimulationGame());
    isApplying = false;
}

void GameMenuUI::OnOption() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onTime();
}

void GameMenuUI::OnPlayerChange() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onPlayerChange();
}

void GameMenuUI::OnTutorialGuide() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onTutorialGuide();
}

void GameMenuUI::OnCameraChange() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Match::Instance::gameInterface().OnViewCamChange();
}

void GameMenuUI::OnToggle_PlayModeChange(bool isOn) {
    if (!isOn || isApplying) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    Match::GameInterface& orders = Match::Instance::gameInterface();
    if (toggle_Manual->isOn())
        orders.OnManualMode();
    else if (toggle_View->isOn())
        orders.OnViewMode();
    else
        orders.OnSimulationMode();
}
