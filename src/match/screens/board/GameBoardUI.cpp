#include "match/screens/board/GameBoardUI.h"

#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "engine/offense/runner/RunnerAI.h"
#include "facts/match/FlowTables.h"
#include "facts/match/GameEndRules.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameUtil.h"
#include "match/screens/InGameUtility.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchBoard.h"
#include "texts/MatchOpening.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/cards/PitchColor.h"
#include "ui/widgets/cards/UnitTeamUI.h"
#include "ui/widgets/motion/FlipBookTrigger.h"

COMPONENT(GameBoardUI)
RECORD(GameBoardUI::TeamInfo)

namespace {
void LightFirst(const std::vector<Ref<SceneObject>>& lights, int count) {
    for (int index = 0; index < int(lights.size()); ++index) UIUtil::SetActive(lights[index], index < count);
}

// One that he touches under a fly isn't his: until it is caught, and he has been back, he holds the one he came from.
Engine::MBaseType BaseHeldBy(const Engine::RunnerAI& runner) {
    const Engine::RunnerAI* batter = Engine::Instance::GetRunner(Engine::ePP_BATTER);
    const bool isFly = Match::Instance::gameInfo().hitResult() == Match::HitResult::FlyOut;
    const bool isInTheAir = batter && !batter->isOut;
    return isFly && (isInTheAir || runner.isMustReturn) ? runner.startBase() : runner.currentBase;
}
}  // namespace

void GameBoardUI::TeamInfo::Apply(const Match::Team& team, int score, bool isAtBat) {
    const Match::TeamInfo& info = *team.teamInfo;
    if (shownTeamTID != info.teamTID) {
        shownTeamTID = info.teamTID;
        unit_teamUI->Apply(info.teamTID);
        unit_teamUI->SetTeamNameByUserName(InGameUI::Utility::GetTeamName(info));
        UIUtil::SetText(txt_Name, Manage::Utility::GetTeamName(info.teamTID, false, true));
        TellApart(info);
    }
    ShowScore(score);
    UIUtil::SetActive(playerMark, team.isMyTeam());
    UIUtil::SetActive(img_OffenceMark, isAtBat);
    SetPlayState(team);
}

void GameBoardUI::TeamInfo::ShowScore(int score) {
    constexpr float firstSize = 1.7f, seconds = 0.35f;
    UIUtil::SetText(txtScore, "{0}", score);
    const bool isNewRun = shownScore >= 0 && score > shownScore;
    shownScore = score;
    if (!isNewRun) return;
    txtScore->object().SetScale(Vec3(firstSize));
    Tween::Scale(txtScore->object().rect(), Vec3(1), seconds);
}

// Of two sides of one club the hosts are the light ones, as on the field.
void GameBoardUI::TeamInfo::TellApart(const Match::TeamInfo& info) {
    constexpr int inkColor = 8;
    const bool isOneClub = InGameUI::Utility::IsOneClub();
    const bool isLight = isOneClub && info.fieldType == FieldType::Home;
    unit_teamUI->SetTeamSubColorByTeamTID(info.teamTID, isLight ? 1.0f : 0.0f);
    if (isLight) UIUtil::SetColor(txtScore, inkColor);
    if (isOneClub) UIUtil::SetText(txt_Name, info.teamName);
}

void GameBoardUI::TeamInfo::SetPlayState(const Match::Team& team) {
    using Status = Match::MatchPlayerStatus;
    go_FlipBook->InitPages();
    if (Match::Instance::gameMgr->isLocalGame()) return go_FlipBook->FixPage(0);

    const Status status = team.matchPlayerState;
    const bool isPlaying = team.isPlayedByPerson();
    const bool isAway = !isPlaying && status != Status::View;
    const int option = isPlaying ? 1 : isAway ? 3 : 2;
    uiPlayState->SetColorOption(ColorUnit::State(option));
    txt_PlayState->SetColorOption(ColorUnit::State(option));
    UIUtil::SetText(txt_PlayState, Texts::teamDecksOnBoard + option);
    if (prePlayerState != status || isAway) go_FlipBook->isChangeOnce = false;
    prePlayerState = status;
}

void GameBoardUI::Init() {
    ActivePitchResult(false);
    Match::Instance::gameInterface().OnRefreshScoreBoard.Add(Bind(this, &GameBoardUI::Refresh));
}

bool GameBoardUI::IsShownIn(State state) const {
    using enum Match::GameStateType;
    using Match::HitResult;
    if (Match::Instance::gameMgr->isTutorialGame() || Match::Instance::gameMgr->isDerby()) return false;
    if (Match::Instance::gameMgr->isSimulationGame() || state == Ready2Hit) return true;
    // These have a scene of their own.
    const HitResult result = Match::Instance::gameInfo().hitResult();
    if (result == HitResult::HitByPitch || result == HitResult::Balls || result == HitResult::StrikeOut) return false;
    // After the film of a home run it would only flash up. Between two highlights there is time to read it.
    if (result == HitResult::Homerun && state == TurnEnd) return Match::Instance::gameMgr->isReplayGame();
    return IsAnyOf(state, ThrowRelease, ThrowWait, ThrowStart, Throw, Hit, ThrowEnd, Hold, Control, ControlEnd,
                   TurnEnd);
}

void GameBoardUI::OnEnter(State state) {
    const bool isSimulation = Match::Instance::gameMgr->isSimulationGame();
    const bool isBeforePitch = isSimulation || state == State::Ready2Hit;
    if (state == State::ChangeInning && !isSimulation) isOpen = true;
    if (isBeforePitch || state == State::BatterAdmission || state == State::ThrowEnd)
        ActivePitchResult(!isSimulation && state == State::ThrowEnd);
    SetActive(IsShownIn(state));
    if (!isActive()) return;
    Refresh();
    if (isBeforePitch && isOpen) {
        isOpen = false;
        SlideIn();
    }
}

void GameBoardUI::OnUpdate(State state) {
    if (state == State::Control) RefreshRunnerInfo();
    if (state != State::Ready2Hit || Match::Instance::gameMgr->isLocalGame()) return;
    info_AwayTeam.SetPlayState(*Match::Instance::gameMgr->awayTeam);
    info_HomeTeam.SetPlayState(*Match::Instance::gameMgr->homeTeam);
}

void GameBoardUI::Refresh() {
    if (!isActive()) return;
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const bool isTop = game.inningType() == Match::InningType::Top;
    info_AwayTeam.Apply(*Match::Instance::gameMgr->awayTeam, game.awayScore(), isTop);
    info_HomeTeam.Apply(*Match::Instance::gameMgr->homeTeam, game.homeScore(), !isTop);
    UIUtil::SetText(txt_Inning, "{0}", game.inning());
    UIUtil::SetActive(img_TopInning, isTop);
    UIUtil::SetActive(img_BotInning, !isTop);

    LightFirst(balls, game.ballCount());
    LightFirst(strikes, game.strikeCount());
    LightFirst(outs, game.outCount());
    if (const Match::Player* pitcher = Match::Instance::defenseTeam().pitcher())
        UIUtil::SetText(txt_pitchCount, Texts::pitchCount, pitcher->pitchCount);
    if (const Match::PitchInfo& pitch = game.pitchInfo(); pitch.ballReachTime != 0) {
        UIUtil::SetText(txt_kind, Manage::Utility::GetPitchTypeString(pitch.pitchTID));
        UIUtil::SetColor(txt_kind, PitchColor(pitch.pitchTID));
        UIUtil::SetText(txt_speed, Texts::pitchSpeed, Match::GameUtil::CalcPitchSpeedForUI(pitch.ballReachTime));
    }
    RefreshRunnerInfo();
    if (!IsAnyOf(Match::Instance::gameMgr->GetGameState(), State::GameEnd, State::SimulatingEnd)) return;
    // After the last out nobody is at bat or on base.
    for (auto* lights : {&balls, &strikes, &outs}) LightFirst(*lights, 0);
    for (auto& base : bases) UIUtil::SetActive(base, false);
}

// Bases that runners touch after the third out aren't theirs.
void GameBoardUI::RefreshRunnerInfo() {
    if (Match::Instance::gameInfo().outCount() >= Match::GameEndRules::outsOfAHalf) return;
    for (int index = 0; index < int(bases.size()); ++index)
        UIUtil::SetActive(bases[index], std::ranges::any_of(Match::offenseRoles, [&](Match::E_PLAYER_POSITION role) {
                              const Engine::RunnerAI* onField = Engine::Instance::GetRunner(role);
                              return onField && !onField->isOut && +BaseHeldBy(*onField) == index + 1;
                          }));
}

void GameBoardUI::ActivePitchResult(bool isOn) {
    UIUtil::SetActive(pitchResult, isOn);
    UIUtil::SetActive(ballCount, !isOn);
    UIUtil::SetActive(runner, !isOn);
}

void GameBoardUI::SlideIn() {
    constexpr Vec2 beyondTheEdge(-520, 0);
    tweener.Kill();
    slide->SetPosition(beyondTheEdge);
    UIUtil::SetActive(Eff_LineShiny, true);
    // A tween that goes nowhere also waits while the board is hidden.
    const float delay = float(IngameCommonTBL::GetData(IngameCommonData::PitchInfoTime));
    tweener = Tween::Move(slide, beyondTheEdge, delay).Then(Bind(this, &GameBoardUI::StartTween));
}

void GameBoardUI::StartTween() {
    constexpr float seconds = 0.4f;
    tweener = Tween::Move(slide, {0, 0}, seconds).Then(Bind(this, [this] { UIUtil::SetActive(Eff_LineShiny, false); }));
}
