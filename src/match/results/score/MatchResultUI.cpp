#include "match/results/score/MatchResultUI.h"

#include "account/UserInfo.h"
#include "cards/records/TeamRecord.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/match/DataManager.h"
#include "facts/match/GameData.h"
#include "foundation/resources/UIResc.h"
#include "match/results/boxes/ResultBoxUI.h"
#include "match/results/score/MatchResult_RecordUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/controls/BarGraph.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/style/ColorSetter.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(MatchResultUI::Side)
RECORD(MatchResultUI::Decision)
COMPONENT(MatchResultUI)

using namespace Match;
using namespace Manage::Utility;

namespace {
// In the line of its innings, and on the button to its box score
void NameByManager(const MatchResultUI::Side& side, const TeamInfo& team) {
    side.unit_Team.back()->SetTeamNameByUserName(team.teamName);
    UIUtil::SetText(side.text_BoxScore, Texts::boxScoreOf, team.teamName);
}
}  // namespace

void MatchResultUI::Side::SetTeam(const TeamInfo& team, bool isMine) const {
    constexpr float paler = 0.35f;  // the darkest clubs' bars are seen too
    for (auto& unit : unit_Team) unit->Apply(team.teamTID);
    UIUtil::SetText(text_UserName, team.teamName);
    UIUtil::SetText(text_BoxScore, Texts::boxScoreOf, GetTeamName(team.teamTID, false, true));
    UIUtil::SetImage(image_Emblem, Manage::Emblem::Utility::GetUserEmblem(team.userEmblemTID));
    Color main = GetTeamColor(team.teamTID);
    Color pale{std::lerp(main.r, 1.0f, paler), std::lerp(main.g, 1.0f, paler), std::lerp(main.b, 1.0f, paler), 1};
    for (auto& bar : bars) UIUtil::SetColor(bar, pale);
    SetMine(isMine);
}

void MatchResultUI::Side::SetMine(bool isMine) const {
    UIUtil::SetActive(go_MY, isMine);
    UIUtil::SetActive(image_MyTeam, isMine);
    if (GameData::matchMode == GameMode::MyClub)
        UIUtil::SetImage(image_MyTeam, UIUtil::GetAtlas("MyClubSeason"), "MC_SS_MARK_CLUB");
    else
        UIUtil::SetImage(image_MyTeam, UIUtil::GetAtlas("QuickMatch"), "S_TAG_002");
}

void MatchResultUI::Side::SetScore(const GameScoreboard& score, FieldType side) const {
    constexpr int bright = 1, dim = 2;
    bool isAway = side == FieldType::Away;
    int lastInning = isAway || score.inningType() == InningType::Bottom ? score.inning() : score.inning() - 1;
    for (int inning = 1; auto& cell : text_Score) {
        int runs = score.GetInningScore(inning, BattingHalf(side));
        UIUtil::SetText(cell, inning++ <= lastInning ? "{0}" : "-", runs);
        UIUtil::SetColor(cell, runs > 0 ? bright : dim);
    }
    int runs = isAway ? score.awayScore() : score.homeScore();
    for (auto& text : text_Runs) {
        UIUtil::SetText(text, "{0}", runs);
        bool isAhead = runs > std::min(score.awayScore(), score.homeScore());
        ColorSetterUtil::SetColorSetter(text, isAhead ? ColorSetter::State::Custom0 : ColorSetter::State::Custom1);
    }
}

void MatchResultUI::Side::SetRecord(const GameSituation& plays, FieldType side) const {
    constexpr float graphMin = -2, graphMax = 30;  // nothing at all still has a stub
    using enum GameSituationType;
    const std::array counts{CountHits(plays, side),       CountPlays(plays, side, HR),
                            CountPlays(plays, side, SB),  CountPlays(plays, side, SO),
                            CountPlays(plays, side, GDP), CountPlays(plays, OtherSide(side), E)};
    for (size_t i = 0; i < counts.size(); ++i) graphs.at(i)->SetValue(graphMin, graphMax, float(counts[i]), true);
}

void MatchResultUI::Decision::Set(const TeamRecord* team, int pitcherTID, int saveTID) const {
    std::vector<int> holds;
    if (team) team->GatherHoldPitcherIDs(holds), unit_Team->Apply(team->teamTID);
    auto record = team && pitcherTID ? team->FindPitcherRecord(0, pitcherTID) : nullptr;
    std::string holdSave = team ? GetTextHoldSave(saveTID, holds) : "";

    UIUtil::SetActive(unit_Team, team != nullptr);
    UIUtil::SetText(text_Pitcher, team && pitcherTID ? GetPlayerNameText(pitcherTID) : "-");
    UIUtil::SetText(text_HoldSave, holdSave);
    UIUtil::SetActive(text_HoldSave, !holdSave.empty());
    UIUtil::SetActive(text_Outing, bool(record));
    if (record)
        UIUtil::SetText(text_Outing, Texts::pitchersOuting, record->InningString(),
                        record->GetRecord(PitcherRecordType::ER), record->GetRecord(PitcherRecordType::PStrikeOut));
}

Ref<MatchResultUI> MatchResultUI::Load(const Ref<SceneObject>& parent) {
    return MakeUI<MatchResultUI>(parent, UIResc(RESC_TID));
}

std::string MatchResultUI::GetTextHoldSave(int saveID, const std::vector<int>& holds) {
    bool hasSave = saveID > 0;
    std::string saver = hasSave ? GetPlayerNameText(saveID) : "";
    if (holds.empty()) return hasSave ? GetStringFormat(Texts::save, saver) : "";
    std::string first = GetPlayerNameText(holds.front());
    int others = int(holds.size()) - 1;
    if (others == 0) return GetStringFormat(hasSave ? Texts::holdAndSave : Texts::hold, first, saver);
    return GetStringFormat(hasSave ? Texts::holdsAndSave : Texts::holds, first, others, saver);
}

bool MatchResultUI::Shuts() {
    UIManager::Shuts();
    return true;
}

void MatchResultUI::SetResult(const DataManager& match) {
    if (!match.gameResult.isValid()) return;
    std::optional<MatchResult> state;
    for (auto side : {FieldType::Away, FieldType::Home}) {
        const bool isMine = RecordOf(match.gameResult, side).userID == UserInfo::Inst().accountID();
        if (isMine) state = UserResult(match.gameResult);
        SideOf(side).SetTeam(*match.teamMgr.GetTeam(side), isMine);
    }
    TellApart(match);
    const bool isForfeited = match.gameResult.forfeitedBy != FieldType::Max;
    UIUtil::SetActive(go_Reason, isForfeited);
    const bool hasLeft = UserResult(match.gameResult) == MatchResult::Lose;
    if (isForfeited) UIUtil::SetText(text_Reason, hasLeft ? Texts::youLeftEarly : Texts::opponentLeftEarly);
    firstInning = match.setInfo.startInning;  // a short match begins late
    Show(match.gameResult, state);
}

void MatchResultUI::SetResultChamp(const DataManager& match) {
    if (!match.gameResult.isValid()) return;
    for (auto& team : match.teamMgr.gameTeams) SideOf(team->fieldType).SetTeam(*team, team->myTeam);
    TellApart(match);
    MatchResult state = UserResult(match.gameResult);
    UIUtil::SetActive(go_Reason, state == MatchResult::Draw);
    if (state == MatchResult::Draw) {
        const LevelMatch level(*match.gameResult.gameSituation);
        FieldType lost = OtherSide(level.winner);
        state = match.teamMgr.GetTeam(lost)->myTeam ? MatchResult::Lose : MatchResult::Win;
        ShowTieBreak(level);
    }
    firstInning = match.setInfo.startInning;  // a short match begins late
    Show(match.gameResult, state);
}

// Two sides of one club go by those who lead them, as on the scoreboard.
void MatchResultUI::TellApart(const DataManager& match) const {
    const auto away = match.teamMgr.awayTeam(), home = match.teamMgr.homeTeam();
    if (!away || !home || away->teamGroupTID != home->teamGroupTID) return;
    for (auto& team : {away, home}) NameByManager(SideOf(team->fieldType), *team);
}

void MatchResultUI::SetUserTeamImages(FieldType side) const {
    away.SetMine(side == FieldType::Away);
    home.SetMine(side == FieldType::Home);
}

void MatchResultUI::Show(const GameResult& result, std::optional<MatchResult> state) {
    gameResult = result;
    UIUtil::SetActive(image_Win, state == MatchResult::Win);
    UIUtil::SetActive(image_Lose, state == MatchResult::Lose);
    UIUtil::SetActive(image_Draw, state == MatchResult::Draw);
    for (auto side : {FieldType::Away, FieldType::Home}) {
        SideOf(side).SetScore(*result.gameScore, side);
        SideOf(side).SetRecord(*result.gameSituation, side);
    }
    ShowInnings(firstInning);

    FieldType won = Winner(result);
    const bool isDecided = isWonByScore(result) && result.winPitcherTID;
    UIUtil::SetActive(go_Decided, isDecided);
    UIUtil::SetActive(go_Undecided, !isDecided);
    int saveID = result.savePitcherTID != result.winPitcherTID ? result.savePitcherTID : 0;
    winner.Set(isDecided ? &RecordOf(result, won) : nullptr, result.winPitcherTID, saveID);
    loser.Set(isDecided ? &RecordOf(result, OtherSide(won)) : nullptr, result.losePitcherTID, 0);
}

void MatchResultUI::ShowInnings(int first) {
    for (auto* row : {&text_Innings, &away.text_Score, &home.text_Score})
        for (int inning = 1; auto& cell : *row) UIUtil::SetActive(cell, inning++ >= first);
}

void MatchResultUI::ShowTieBreak(const LevelMatch& level) {
    constexpr std::array reasons{Texts::wonByHomeRuns, Texts::wonByHits, Texts::wonByStrikeouts};
    const bool isDecided = level.steps[level.stepsTaken - 1].better != FieldType::Max;
    UIUtil::SetText(text_Reason, isDecided ? reasons[level.stepsTaken - 1] : Texts::wonByVisitors);
}

void MatchResultUI::OpenRecordUI(FieldType side) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!gameResult.isValid()) return;
    auto box = Active<MatchResult_RecordUI>(0, UIResc("Match", "MatchResult_RecordUI"),
                                            &MainUI::Layer(ResultBoxUI::depth), false);
    if (box) box->Apply(gameResult, side);
}
