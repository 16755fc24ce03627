#include "club/ladder/records/MyClubVersusRecordTeamUI.h"

#include "cards/tables/TeamResourceTBL.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/LadderRecords.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MyClubVersusRecentMatchSlotUI)
COMPONENT(MyClubVersusTeamRecordListItemUI)
COMPONENT(MyClubVersusRecordTeamUI)

namespace {
// Batting average, hits, home runs, stolen bases; earned run average, strikeouts, walks.
void AddPlays(std::vector<std::string>& values, const BatterRecord& batting, const PitcherRecord& pitching) {
    using Manage::Utility::GetNumberString;
    values.push_back(Format("{0:.000}", batting.AVG()));
    values.push_back(GetNumberString(batting.HIT()));
    values.push_back(GetNumberString(batting.GetRecord(BatterRecordType::Homerun)));
    values.push_back(GetNumberString(batting.GetRecord(BatterRecordType::StealSuccess)));
    values.push_back(Format("{0:F2}", pitching.ERA()));
    values.push_back(GetNumberString(pitching.GetRecord(PitcherRecordType::PStrikeOut)));
    values.push_back(GetNumberString(pitching.GetRecord(PitcherRecordType::Balls)));
}

void AddPlays(std::vector<std::string>& values, const MyClub::LadderSeasonRecord& season) {
    BatterRecord batting;
    PitcherRecord pitching;
    batting.record = season.batterRec;
    pitching.record = season.pitcherRec;
    AddPlays(values, batting, pitching);
}

void Fill(const std::vector<Ref<Text>>& texts, const std::vector<std::string>& values) {
    for (size_t i = 0; i < texts.size(); ++i) UIUtil::SetText(texts[i], i < values.size() ? values[i] : "-");
}
}  // namespace

void MyClubVersusRecentMatchSlotUI::Apply(int index, const MyClub::LadderRecentRecord& match) {
    constexpr const char* results[] = {"S_IMG_010", "S_IMG_011", "S_IMG_025"};
    constexpr int lost = 1;
    auto team = TeamResourceTBL::GetData(match.teamTID);
    const bool isKnown = match.result < std::size(results);
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    UIUtil::SetActive(image_Emblem, bool(team));
    if (team) UIUtil::SetImage(image_Emblem, Manage::Utility::GetAtlasTeamMark64(), team->emblem_64);
    UIUtil::SetText(text_Name, match.name);
    UIUtil::SetText(text_Score, "{0} : {1}", match.awayScore, match.homeScore);
    UIUtil::SetActive(image_Result, isKnown);
    if (isKnown) UIUtil::SetImage(image_Result, UIUtil::GetAtlas("QuickMatch"), results[match.result]);
    const bool isDown = match.result == lost || match.getPoint < 0;
    UIUtil::SetText(text_GetPoint, isDown ? Texts::pointsLost : Texts::pointsWon, std::abs(match.getPoint));
    UIUtil::SetText(text_Date, Manage::Utility::ToDateAndTime(match.matchTime));
}

void MyClubVersusTeamRecordListItemUI::Apply(int index, const MyClub::LadderHistory::Season& season) {
    using Manage::Utility::GetNumberString;
    auto& record = season.record;
    std::vector<std::string> values{GetNumberString(record.count()), GetNumberString(record.win),
                                    GetNumberString(record.draw), GetNumberString(record.lose),
                                    Format("{0:.000}", record.winRate())};
    AddPlays(values, record);
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    UIUtil::SetText(text_Season, Texts::seasonOfLadder, season.seasonIdx);
    Fill(text_Records, values);
}

void MyClubVersusRecordTeamUI::OnClickRecord(const MyClub::LadderInfo& ladder) {
    ladderInfo = &ladder;
    isSeason = true;
    Refresh();
}

void MyClubVersusRecordTeamUI::Refresh() {
    if (!ladderInfo) return;
    UIUtil::SetActive(uiSeason, isSeason);
    UIUtil::SetActive(uiTotal, !isSeason);
    UIUtil::SetText(button_OtherRec, isSeason ? Texts::showAllSeasons : Texts::showThisSeason);
    isSeason ? ShowSeason() : ShowTotal();
}

void MyClubVersusRecordTeamUI::ShowSeason() {
    auto& record = ladderInfo->record;
    auto& history = ladderInfo->history;
    UIUtil::SetText(text_Title, Texts::seasonOfLadder, DataCenter::Inst::myClubMgr->ladders.seasonNo);
    UIUtil::SetText(text_Result, Texts::wonDrawnLostOnLadder, record.winCount, record.drawCount, record.loseCount);
    std::vector<std::string> values;
    if (record.gameCount() > 0) {
        values = {std::to_string(record.gameCount()), Format("{0:.000}", record.winRate())};
        AddPlays(values, record.playerSeasonRecord.GetTeamBatterRecord(),
                 record.playerSeasonRecord.GetTeamPitcherRecord());
    }
    Fill(text_Records, values);

    scroll_Matches->RemoveAll();
    for (int index = 0; auto& match : history.matches)
        scroll_Matches->AddItem<MyClubVersusRecentMatchSlotUI>()->Apply(index++, match);
    scroll_Matches->ResetPosition();
    UIUtil::SetActive(go_EmptyRecord, history.matches.empty());
    UIUtil::SetActive(go_Pages, history.page > 1 || !history.isLastPage);
    UIUtil::SetText(text_Page, "{0}", history.page);
    UIUtil::SetButtonEnabled(button_Prev, history.page > 1);
    UIUtil::SetButtonEnabled(button_Next, !history.isLastPage);
}

void MyClubVersusRecordTeamUI::ShowTotal() {
    auto& total = ladderInfo->history.total;
    UIUtil::SetActive(go_Pages, false);
    UIUtil::SetText(text_Title, Texts::recordOfAllSeasons);
    UIUtil::SetText(text_Result, Texts::wonDrawnLostOnLadder, total.win, total.draw, total.lose);
    std::vector<std::string> values;
    if (total.count() > 0) {
        values = {std::to_string(total.count()), Format("{0:.000}", total.winRate())};
        AddPlays(values, total);
    }
    Fill(text_Records, values);

    scroll_Seasons->RemoveAll();
    for (int index = 0; auto& season : ladderInfo->history.seasons)
        scroll_Seasons->AddItem<MyClubVersusTeamRecordListItemUI>()->Apply(index++, season);
    scroll_Seasons->ResetPosition();
    UIUtil::SetActive(go_NoSeasons, ladderInfo->history.seasons.empty());
}

void MyClubVersusRecordTeamUI::OnClickOtherRec() {
    AppSound::PlayUISound(UIEffectSound::Select);
    isSeason = !isSeason;
    Refresh();
}

void MyClubVersusRecordTeamUI::OnClickStep(int step) {
    AppSound::PlayUISound(UIEffectSound::Select);
    Net::GProtocol::OnSend_R_VERSUS_RECORD_MATCH_HISTORY(ladderInfo->type, ladderInfo->history.page + step);
}
