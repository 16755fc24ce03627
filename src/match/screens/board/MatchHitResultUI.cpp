#include "match/screens/board/MatchHitResultUI.h"

#include "cards/records/PitcherRecord.h"
#include "cards/records/TotalRecord.h"
#include "cards/utility/PlayerUtility.h"
#include "engine/field/Utility.h"
#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/rules/GameUtil.h"
#include "match/screens/batting/SwingCallUI.h"
#include "match/screens/board/MatchHitResultItem.h"
#include "match/screens/board/OutWords.h"
#include "match/screens/board/PlayerCardSlot.h"
#include "match/screens/board/PlayerInfoUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Batting.h"
#include "texts/MatchBoard.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(MatchHitResultUI)
RECORD(MatchHitResultUI::PlayerRecordUI)

namespace {
using Match::GameMode, Match::GameSubMode, Match::TurnResult, Match::ActState::IsFieldersChoice;

bool IsClubPreMatch() { return Match::Instance::dataMgr->gameContents.isMyClubPreMatch; }

bool IsActiveRecordByMode() {
    const GameMode mode = Match::Instance::gameMgr->gameMode();
    if (mode == GameMode::MyClub) return !IsClubPreMatch();
    return mode == GameMode::League || mode == GameMode::Championship || mode == GameMode::Editor;
}

// What became of the ball, and how the user met it.
std::string PlayLine(const std::string& play, bool isOut = false) {
    const bool isUnlucky = isOut && SwingCallUI::WasMetWell();
    const std::string contact = isUnlucky ? Match::OutReason() : SwingCallUI::ContactWords();
    if (play.empty() || contact.empty()) return play;
    return Format(AppString::GetString(Texts::playAndContact), play, contact);
}

std::string AndErrorWords(const std::string& line) {
    const std::string error = Match::ErrorWords();
    return line.empty() || error.empty() ? line + error
                                         : Format(AppString::GetString(Texts::playAndContact), line, error);
}

std::string WordsForDirt() {
    if (Match::ActState::IsWildWithMenOn()) return AppString::GetString(Texts::wildPitch);
    const bool isInTheDirt =
        Match::Instance::gameInfo().pitchInfo().carelessPitch == Match::CarelessPitchType::WildPitch;
    return isInTheDirt ? AppString::GetString(Texts::inTheDirt) : "";
}

bool IsBunt() { return Match::Instance::gameInfo().isSwing && Match::Instance::gameInfo().isBuntReady(); }
std::string WordsForBunt() {
    return AppString::GetString(Match::Instance::gameInfo().isHit() ? Texts::buntedFoul : Texts::missedTheBunt);
}

bool IsStrikeOut(TurnResult result) {
    return result == TurnResult::StrikeOut ||
           (result == TurnResult::Out && Match::Instance::gameInfo().hitResult() == Match::HitResult::BuntOut);
}

std::string WalkOffLineOf(const Match::Player& batter) {
    return AndErrorWords(Format(AppString::GetString(Texts::winsTheGame), batter.name()));
}

// The play isn't booked yet: hence one more, here and for the home run.
std::string RecordLineOf(Match::GameInterface::Ruling ruling) {
    if (ruling.result == TurnResult::NicePlay && IsActiveRecordByMode())
        return AppString::GetString(Texts::niceForHighlights);
    const bool isPitchCall = ruling.result == TurnResult::Ball || ruling.result == TurnResult::Strike;
    if (isPitchCall) return ruling.result == TurnResult::Strike && IsBunt() ? WordsForBunt() : WordsForDirt();
    if (IsBunt() && IsStrikeOut(ruling.result) && !ruling.player) return WordsForBunt();
    if (ruling.result == TurnResult::Out)
        return AndErrorWords(Match::IsOutAfterAHit() ? Match::OutWords() : PlayLine(Match::OutWords(), true));
    if (ruling.result == TurnResult::Safe) {
        const bool isBatter = ruling.player && ruling.player == Match::Instance::GetPlayer(Match::ePP_BATTER);
        if (isBatter && Engine::Utility::IsWorkOff(true)) return WalkOffLineOf(*ruling.player);
        if (ruling.player && ruling.player == Match::ActState::WhoStole())
            return AppString::GetString(Texts::heStoleBase);
        const bool isChoice = isBatter && IsFieldersChoice();
        return AndErrorWords(isChoice ? Format(AppString::GetString(Texts::fieldersChoice), ruling.player->name())
                                      : "");
    }
    if (ruling.result != TurnResult::StrikeOut) return {};
    const PitcherRecord* record = ruling.player ? ruling.player->pitcherRec() : nullptr;
    return record ? Format(AppString::GetString(Texts::strikeoutsToday),
                           record->GetRecord(PitcherRecordType::PStrikeOut) + 1)
                  : "";
}

bool IsAboutWhoComesHome(CameraType shot) {
    return shot == CameraType::Contend_home || shot == CameraType::HomeRun_HomeIn_Normal ||
           shot == CameraType::HomeRun_HomeIn_Joy;
}

// By then the picture may be of somebody who has run on it.
std::string HitLineOf(const Match::Player& batter) {
    if (Engine::Utility::IsWorkOff(true)) return WalkOffLineOf(batter);
    const BatterRecord* record = batter.batterRec();
    if (!record) return {};
    const std::string today = Format(AppString::GetString(Texts::forToday), record->HIT() + 1, record->AB() + 1);
    return AndErrorWords(PlayLine(Format(AppString::GetString(Texts::playAndContact), batter.name(), today)));
}

std::string HomeRunLineOf(const Match::Player& batter) {
    const Match::DataManager& match = *Match::Instance::dataMgr;
    const int count = (batter.totalRec() ? batter.totalRec()->GetRecord(BatterRecordType::Homerun) : 0) + 1;
    if (match.gameMode == GameMode::MyClub && match.gameSubMode == GameSubMode::MyClub_Season)
        return Format(AppString::GetString(Texts::homeRunOfSeason), count);
    const bool isOnLadder = match.gameMode == GameMode::MyClub && match.gameSubMode == GameSubMode::MyClub_Ladder;
    if (isOnLadder && !IsClubPreMatch())
        return Format(AppString::GetString(Texts::homeRunOfLadderSeason), match.setInfo.seasonNo, count);
    const bool isCounted = isOnLadder || match.gameMode == GameMode::QuickMatch ||
                           match.gameMode == GameMode::Championship || match.gameMode == GameMode::Today;
    return isCounted ? Format(AppString::GetString(Texts::homeRunNumber), count) : "";
}
}  // namespace

void MatchHitResultUI::PlayerRecordUI::Apply(const Match::Player& batter) {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    UIUtil::SetActive(go_This, true);
    uiTeam->Apply(Match::Instance::attackTeam().teamInfo->teamTID);
    card->SetPlayer(batter.playerBase);
    UIUtil::SetText(label_Name, PlayerInfoUI::NameWithYear(batter));
    UIUtil::SetText(label_Record, HomeRunLineOf(batter));
    UIUtil::SetText(label_Desc, Texts::homeRunFlight, int(game.impactDistance()),
                    Manage::Utility::GetPitchTypeString(game.pitchInfo().pitchTID),
                    Match::GameUtil::CalcPitchSpeedForUI(game.pitchInfo().ballReachTime));
}

void MatchHitResultUI::Init() {
    Match::Instance::gameInterface().OnTurnResult.Add(Bind(this, &MatchHitResultUI::OnTurnResult));
    Reset();
}

// The word for a hit that wins the game stands until the party begins. After a home run the new score takes its place.
bool MatchHitResultUI::IsShownIn(State state) const {
    using enum Match::GameStateType;
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const bool isWon = state == Score && game.IsGameEnd() && game.hitResult() != Match::HitResult::Homerun;
    return state == TurnEnd || isWon
               ? isActive()
               : IsAnyOf(state, Ready2Hit, Hit, ThrowEnd, Hold, Control, ControlEnd, HomeRun, GoodBye_HomeRun);
}

// Its word is about somebody else than who comes home in the new picture. A home run's card names its man.
void MatchHitResultUI::OnUpdate(State) {
    const CameraType before = std::exchange(shot, Match::Instance::gameMgr->gameCamera().cameraType);
    if (shot != before && IsAboutWhoComesHome(shot) && !uiPlayerRecord.go_This->Active()) Reset();
}

void MatchHitResultUI::Apply(State state) {
    if (state == State::Ready2Hit) Reset();
}

void MatchHitResultUI::Reset() {
    for (auto* items : {&item_Results, &item_Hits})
        for (auto& item : *items) item->Hide();
    UIUtil::SetActive(uiPlayerRecord.go_This, false);
}

void MatchHitResultUI::OnTurnResult(Match::GameInterface::Ruling ruling) {
    Reset();
    if (const auto index = size_t(ruling.hitBases - 1); index < item_Hits.size()) {
        item_Hits[index]->SetRecord(HitLineOf(*ruling.player));
        return item_Hits[index]->Show();
    }
    for (auto& item : item_Results) {
        if (item->enum_Result != ruling.result) continue;
        item->SetRecord(RecordLineOf(ruling));
        item->Show();
    }
    const bool isHomeRun = ruling.result >= TurnResult::SoloHomerun && ruling.result <= TurnResult::Grandslam;
    if (isHomeRun && ruling.player) uiPlayerRecord.Apply(*ruling.player);
}
