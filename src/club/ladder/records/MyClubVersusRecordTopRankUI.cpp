#include "club/ladder/records/MyClubVersusRecordTopRankUI.h"

#include "cards/records/RecordUtility.h"
#include "club/ladder/records/RecordRanks.h"
#include "club/season/boards/awards/LeaderListUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/LadderRecords.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "texts/Ladders.h"
#include "texts/SeasonBoards.h"
#include "texts/String.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubVersusRecordTopRankUI)
COMPONENT(MyClubVersusRecordRankUI)

// What the service ranks players by, as it numbers them.
static std::span<const int> TopRankRecords(bool isPitcher) {
    static constexpr int pitching[] = {Texts::statW, Texts::statSV, Texts::statHLD, Texts::statStrikeoutsThrown},
                         batting[] = {Texts::statHR, Texts::statSB, Texts::statR, Texts::statH};
    return isPitcher ? pitching : batting;
}

void MyClubVersusRecordTopRankUI::Apply(const MyClub::LadderInfo& ladder) {
    ladderInfo = &ladder;
    toggle_AllClubs->SetOn(true);
    AskFor(true, 0);
}

void MyClubVersusRecordTopRankUI::Refresh(bool ofPitchers, const MyClub::LadderTopRank& ranks) {
    isPitcher = ofPitchers;
    selFilter = ranks.recordType;
    toggle_Pitcher->SetOn(isPitcher);
    toggle_Batter->SetOn(!isPitcher);
    const auto records = TopRankRecords(isPitcher);
    for (size_t i = 0; i < toggle_Filters.size(); ++i) {
        UIUtil::SetButtonName(toggle_Filters[i], records[i]);
        toggle_Filters[i]->SetOn(int(i) == selFilter);
    }
    uiSlots->Apply(MyClub::Utility::ToLeaders(ranks), records[size_t(selFilter) % records.size()]);
    if (uiOwnClub->isActive()) ShowOwnClub();
}

void MyClubVersusRecordTopRankUI::OnClickPitcher(bool on) {
    if (on && !isPitcher) Choose(true, 0);
}
void MyClubVersusRecordTopRankUI::OnClickBatter(bool on) {
    if (on && isPitcher) Choose(false, 0);
}

void MyClubVersusRecordTopRankUI::OnClickOwnClub(bool on) {
    AppSound::PlayUISound(UIEffectSound::Select);
    uiOwnClub->SetActive(on);
    go_AllClubs->SetActive(!on);
    if (on) ShowOwnClub();
}

void MyClubVersusRecordTopRankUI::ShowOwnClub() {
    using Position = MyClubVersusRecordRankUI::Position;
    uiOwnClub->Apply(*ladderInfo, isPitcher ? Position::Pitcher : Position::Batter);
}

void MyClubVersusRecordTopRankUI::OnClickFilter(bool on) {
    auto chosen = std::ranges::find_if(toggle_Filters, [](auto& toggle) { return toggle->isOn(); });
    const int filter = int(chosen - toggle_Filters.begin());
    if (on && filter != selFilter) Choose(isPitcher, filter);
}

void MyClubVersusRecordTopRankUI::Choose(bool wantsPitcher, int recordType) {
    AppSound::PlayUISound(UIEffectSound::Select);
    AskFor(wantsPitcher, recordType);
}

void MyClubVersusRecordTopRankUI::AskFor(bool wantsPitcher, int recordType) {
    using namespace Net;
    constexpr int firstPage = 1;
    const TOP_RANK_ASKED asked{uint8_t(ladderInfo->type), uint8_t(recordType), firstPage};
    auto show = [this, wantsPitcher](auto& ranks) { Refresh(wantsPitcher, ranks); };
    if (wantsPitcher)
        Ask<A_VERSUS_PLAYER_PITCHER_TOP_RANK>(this, R_VERSUS_PLAYER_PITCHER_TOP_RANK{asked}, show);
    else
        Ask<A_VERSUS_PLAYER_BATTER_TOP_RANK>(this, R_VERSUS_PLAYER_BATTER_TOP_RANK{asked}, show);
}

static std::span<const UnitEnum::PlayerRecord> RecordRankFilters(bool isPitcher) {
    using enum UnitEnum::PlayerRecord;
    static constexpr UnitEnum::PlayerRecord pitching[] = {P_ERA, P_Win, P_Save, P_WHIP, P_Hold, P_PStrikeOut};
    static constexpr UnitEnum::PlayerRecord batting[] = {B_AVG, B_Homerun, B_RBI, B_SB, B_Runs, B_HIT, B_SLG, B_OPS};
    if (isPitcher) return pitching;
    return batting;
}

void MyClubVersusRecordRankUI::Apply(const MyClub::LadderInfo& ladder, Position position) {
    ladderInfo = &ladder;
    pos = position;
    std::vector<std::string> names;
    for (auto type : RecordRankFilters(pos == Position::Pitcher))
        names.push_back(Manage::Record::Utility::GetRecordName(type));
    dropdown_Filter->SetOptions(names);
    dropdown_Filter->SetValue(0);
    OnDropdownChanged(0);
}

void MyClubVersusRecordRankUI::OnDropdownChanged(int index) {
    const auto filters = RecordRankFilters(pos == Position::Pitcher);
    if (ladderInfo && size_t(index) < filters.size())
        uiSlots->Apply(MyClub::Utility::GetRecordRank(ladderInfo->record.playerSeasonRecord, filters[size_t(index)]),
                       Texts::wordRecord);
}
