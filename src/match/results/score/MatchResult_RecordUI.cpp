/*
 * Builds one team's box score in two tables, pitchers and batters, anew on each Apply. For both
 * the path is the same: Begin writes the titles and empties the rows, AddRow appends a line for
 * each record, and SetPage comes last. That order matters, because SetPage reaches only the rows
 * that exist when it is called. Init has to run before the first Apply, since it prepares the two
 * row lists.
 */
#include "match/results/score/MatchResult_RecordUI.h"

#include "cards/records/TeamRecord.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "match/results/score/MatchResult_RecordItemUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

RECORD(MatchResult_RecordUI::Table)
COMPONENT(MatchResult_RecordUI)

void MatchResult_RecordUI::Table::Begin(int titleID, const BoxScore::Innings& innings) const {
    head->SetTitles(titleID, innings);
    rows->RemoveAll();
    rows->ResetPosition();
}

Ref<MatchResult_RecordItemUI> MatchResult_RecordUI::Table::AddRow() const {
    auto row = rows->AddItem<MatchResult_RecordItemUI>();
    // The new row is already counted, so the first one gets index 0 and the stripes alternate
    // without gaps.
    row->SetStripe(rows->count() - 1);
    return row;
}

void MatchResult_RecordUI::Table::SetPage(int index) {
    page = index;
    head->SetPage(index);
    for (int i = 0; i < rows->count(); ++i) rows->FindItem<MatchResult_RecordItemUI>(i)->SetPage(index);
}

void MatchResult_RecordUI::Table::TurnPage() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    // Pages are 0 and 1, so this flips between them.
    SetPage(1 - page);
}

void MatchResult_RecordUI::Init() {
    pitchers.rows->Init();
    batters.rows->Init();
}

void MatchResult_RecordUI::Apply(const Match::GameResult& result, FieldType side) {
    auto& team = Match::RecordOf(result, side);
    uiFrame->SetTitle(
        Manage::Utility::GetStringFormat(Texts::boxScoreOf, Manage::Utility::GetTeamName(team.teamTID, false, true)));
    uiFrame->SetTeamLogoByTeamTID(team.teamTID);
    UIUtil::SetText(text_MainRecord, BoxScore::NotablePlays(*result.gameSituation, side));
    scroll_MainRecord->ScrollToTop();
    ApplyPitchers(team);
    ApplyBatters(team, *result.gameSituation, side);
}

void MatchResult_RecordUI::ApplyPitchers(const TeamRecord& team) {
    // Sorts a copy, which leaves the order in the match result as it was.
    auto records = team.pitcherRecords;
    std::ranges::stable_sort(records, {}, [](auto& record) { return record->order; });
    // Pitcher lines take no innings, so the titles get an empty set of them.
    pitchers.Begin(Texts::pitchersOfResult, BoxScore::Innings({}));
    for (auto& record : records) pitchers.AddRow()->SetPitcherRecord(*record);
    pitchers.SetPage(0);
}

void MatchResult_RecordUI::ApplyBatters(const TeamRecord& team, const Match::GameSituation& plays, FieldType side) {
    const BoxScore::Innings innings(plays);
    batters.Begin(Texts::battersOfResult, innings);
    auto records = team.batterRecords;
    // Sorts by place in the lineup first and by order within it: (3, 0), (3, 1), (4, 0). A
    // substitute thus stands below the man whose place he took.
    std::ranges::stable_sort(records, {}, [](auto& record) { return std::pair(record->lineup, record->order); });
    // A batter without a play in his side's batting half gets no row at all.
    for (auto& record : records)
        if (auto his = plays.GetListByCardTID(record->cardTID, Match::BattingHalf(side)); !his.empty())
            batters.AddRow()->SetBatterRecord(*record, his, innings);
    batters.SetPage(0);
    UIUtil::SetActive(go_ExtraInnings, innings.fillsMoreThanAPage());
}
