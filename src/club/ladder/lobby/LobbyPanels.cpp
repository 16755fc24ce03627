#include "club/ladder/lobby/LobbyPanels.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "club/lineup/LineupView.h"
#include "facts/challenge/ChallengeUtility.h"
#include "facts/ladder/MyClubVersusGradePointTBL.h"
#include "facts/ladder/MyClubVersusKindInningTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Club.h"
#include "texts/Ladders.h"
#include "texts/TutorialDownload.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/pictures/VersusImages.h"
#include "ui/style/UILabel.h"

COMPONENT(VersusLobby::LobbyPanel)
COMPONENT(VersusLobby::RecordUnit)
COMPONENT(VersusLobby::StatusPanel)
COMPONENT(VersusLobby::RecordPanel)
COMPONENT(VersusLobby::InningPanel)
COMPONENT(VersusLobby::TopRankUnit)
COMPONENT(VersusLobby::NearRankUnit)
COMPONENT(VersusLobby::RankPanel)

namespace VersusLobby {
void LobbyPanel::ShowFace(bool isPlacement) const {
    UIUtil::SetActive(group_Main, !isPlacement);
    UIUtil::SetActive(group_Batch, isPlacement);
}

void RecordUnit::Apply(int result) {
    constexpr int won = Texts::wonShort;  // then lost and drawn
    enum { Win, Lose, Draw };
    const bool isPlayed = result >= Win && result <= Draw;
    UIUtil::SetActive(case_Win, result == Win);
    UIUtil::SetActive(case_Lose, result == Lose);
    UIUtil::SetActive(case_Draw, result == Draw);
    UIUtil::SetActive(case_Empty, !isPlayed);
    UIUtil::SetActive(text_Result, isPlayed);
    if (isPlayed) UIUtil::SetText(text_Result, won + result);
}

void StatusPanel::Apply(const MyClub::LadderInfo& ladder, int seasonNo, const MyClub::PlacementMatch& placement) {
    const bool isPlacement = placement.IsPlacement(ladder.type);
    ShowFace(isPlacement);
    UIUtil::SetText(text_Season, Texts::seasonNumber, seasonNo);
    season.Watch(ladder.expireSeason);
    ShowTimeLeft();
    UIUtil::SetActive(image_ActionIcon, ladder.isAction());
    UIUtil::SetActive(image_HighlightIcon, !ladder.isAction());
    UIUtil::SetText(text_Round, Texts::playedOfAll, placement.GetCurrRound(ladder.type), placement.maxCount());
    auto& placed = placement.Of(ladder.type);
    for (size_t i = 0; i < batchRecordUnits.size(); ++i)
        batchRecordUnits[i]->Apply(i < placed.size() ? placed[i].result : RecordUnit::notPlayed);
    if (!isPlacement) ShowGrade(ladder);
}

void StatusPanel::ShowTimeLeft() { UIUtil::SetText(text_Remain, Texts::ladderTimeLeft, season.text()); }

void StatusPanel::OnFrame() {
    auto tick = season.Update();
    if (tick != Countdown::Tick::None) ShowTimeLeft();
    if (tick == Countdown::Tick::Over) onSeasonOver();
}

void StatusPanel::ShowGrade(const MyClub::LadderInfo& ladder) {
    auto next = ladder.nextGradeData();
    MyClub::Utility::SetLadderGradeIcon(ladder.curRank.grade, image_Grade);
    UIUtil::SetText(text_Grade, MyClub::Utility::GetLadderGradeName(ladder));
    UIUtil::SetText(text_Point, Texts::soManyPoints, ladder.curRank.winPoint);
    UIUtil::SetActive(text_Require, bool(next));
    if (next)
        UIUtil::SetText(text_Require, Texts::pointsToDivision, MyClub::Utility::GetLadderGradeName(next->kind),
                        next->minPoint - ladder.curRank.winPoint);
    UIUtil::SetSlider(slider_Grade, Progress(ladder));

    auto& recent = ladder.record.teamRecentRecords;
    UIUtil::SetActive(group_RecentProgress, !recent.empty());
    UIUtil::SetActive(text_State, recent.empty());
    for (size_t i = 0; i < mainRecordUnits.size(); ++i)
        mainRecordUnits[i]->Apply(i < recent.size() ? recent[i].result : RecordUnit::notPlayed);
}

float StatusPanel::Progress(const MyClub::LadderInfo& ladder) {
    auto current = ladder.gradeData(), next = ladder.nextGradeData();
    if (!current || !next) return ladder.curRank.winPoint > 0 ? 1 : 0;
    return float(ladder.curRank.winPoint - current->minPoint) / float(next->minPoint - current->minPoint);
}

// Draws don't count here.
void RecordPanel::Apply(const MyClub::LadderRecord& record, bool isPlacement) {
    const int decided = record.winCount + record.loseCount;
    const float rate = decided > 0 && !isPlacement ? float(record.winCount) / float(decided) : 0;
    ShowFace(isPlacement);
    UIUtil::SetText(text_Record_Win, "{0:n0}", record.winCount);
    UIUtil::SetText(text_Record_Draw, "{0:n0}", record.drawCount);
    UIUtil::SetText(text_Record_Lose, "{0:n0}", record.loseCount);
    UIUtil::SetText(text_Forfeit, Texts::matchesGivenUp, record.forfeit);
    if (isPlacement)
        UIUtil::SetText(text_Rate, "-");
    else
        UIUtil::SetText(text_Rate, Texts::percent, int(rate * 100));
    UIUtil::SetSlider(slider_Rate, rate);
}

// The second of those offered is ticked at first.
void InningPanel::Apply(MyClub::LadderType type, bool isPlacement) {
    constexpr size_t usual = 1;
    ShowFace(isPlacement);
    UIUtil::SetActive(case_Action, type == MyClub::LadderType::Action);
    UIUtil::SetActive(case_Highlight, type == MyClub::LadderType::Highlight);
    isChoosing = type == MyClub::LadderType::Action && !isPlacement;
    lstUseInning.clear();
    for (auto& row : MyClubVersusKindInningTBL::GetDatas()) {
        if (row.type != +type || !row.isOn || lstUseInning.size() >= inningUnits.size()) continue;
        auto& unit = inningUnits[lstUseInning.size()];
        UIUtil::SetButtonName(unit, row.stringID);
        unit->SetOn(lstUseInning.size() == usual);
        lstUseInning.push_back(row.tID);
    }
    for (size_t i = 0; i < inningUnits.size(); ++i) UIUtil::SetActive(inningUnits[i], i < lstUseInning.size());
    OnCheck();
}

std::vector<uint8_t> InningPanel::selInnings() const {
    std::vector<uint8_t> chosen;
    for (size_t i = 0; i < lstUseInning.size(); ++i)
        if (inningUnits[i]->isOn()) chosen.push_back(uint8_t(lstUseInning[i]));
    return chosen;
}

void TopRankUnit::Apply(int place, const Net::BriefLadderInfo::RankInfo* ranker) {
    UIUtil::SetActive(case_Main, ranker);
    UIUtil::SetActive(case_Empty, !ranker);
    if (!ranker) return;
    accountID = ranker->gameIndex;
    UIUtil::SetText(text_UserName, MyClub::Utility::AccountNamePlusDots(ranker->userName));
    UIUtil::SetText(text_Point, Texts::plainPoints, ranker->point);
    UIUtil::SetImage(image_Emblem, Manage::Emblem::Utility::GetUserEmblem(ranker->emblemTID));
    UIUtil::SetActive(image_My, accountID == UserInfo::Inst().accountID());
    UIUtil::SetActive(image_Mark, Challenge::IsRanker(accountID));
}

void TopRankUnit::OnClickLineup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MyClub::ViewLineup(accountID);
}

void NearRankUnit::Apply(int rank, const MyClub::LadderNearRecord::RecordUnit* unit) {
    const bool isMy = unit && unit->gameIndex == UserInfo::Inst().accountID();
    const auto look = isMy ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0;
    UIUtil::SetText(text_Rank, "{0:n0}", rank);
    UIUtil::SetText(text_UserName, unit ? MyClub::Utility::AccountNamePlusDots(unit->accountName) : "-");
    UIUtil::SetActive(text_Point, unit);
    if (unit) UIUtil::SetText(text_Point, Texts::plainPoints, unit->ladderPoint);
    text_Rank->SetColorOption(look);
    text_UserName->SetColorOption(look);
    UIUtil::SetActive(image_My, isMy);
    UIUtil::SetActive(image_Mark, unit && Challenge::IsRanker(unit->gameIndex));
}

void RankPanel::Apply(std::span<const Net::BriefLadderInfo::RankInfo> best, const MyClub::LadderNearRecord& near,
                      bool isPlacement) {
    ShowFace(isPlacement);
    for (size_t i = 0; i < topRankUnits.size(); ++i)
        topRankUnits[i]->Apply(int(i) + 1, i < best.size() ? &best[i] : nullptr);

    // One more than there is room for goes: at the end when the player leads them, else at the top.
    std::span units(near.lstRecordUnits);
    if (units.size() > nearRankUnits.size())
        units = units.subspan(units.front().gameIndex == UserInfo::Inst().accountID() ? 0 : 1, nearRankUnits.size());
    int rank = 0;
    for (size_t i = 0; i < nearRankUnits.size(); ++i) {
        auto* unit = i < units.size() ? &units[i] : nullptr;
        rank = unit ? unit->ladderRank : rank + 1;
        nearRankUnits[i]->Apply(rank, unit);
    }
}
}  // namespace VersusLobby
