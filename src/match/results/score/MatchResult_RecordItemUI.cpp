/*
 * Fills one line of a box score by walking the cells its template set up, each of which names the
 * column it shows. Titles and batters first ask the innings whether the cell's column was played
 * and which column it shows now, so both must get the same innings to line up. Pitchers skip that
 * step, as their columns don't depend on innings. Stripe and page touch only the looks and can be
 * set in any order after the text.
 */
#include "match/results/score/MatchResult_RecordItemUI.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/utility/PlayerUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorUnit.h"
#include "ui/style/UIColorGroup.h"
#include "ui/style/UISprite.h"

RECORD(MatchResult_RecordItemUI::Cell)
COMPONENT(MatchResult_RecordItemUI)

namespace {
using Cell = MatchResult_RecordItemUI::Cell;

// One cell can cover several turns at bat, and the best of them decides. A single and a home run
// together give Custom1 and colour 8, a lone single Custom0 and colour 1, and no hit hides the
// mark and leaves colour 2. The cell must have a mark, which the caller checks.
void MarkHits(const Cell& cell, const std::vector<Match::GameSituationType>& turns) {
    constexpr int chalk = 1, mist = 2, ink = 8;
    using enum Match::GameSituationType;
    auto has = [&](auto type) { return std::ranges::count(turns, type) > 0; };
    bool isHit = has(HIT) || has(HIT_2B) || has(HIT_3B) || has(HR);
    UIUtil::SetActive(cell.mark, isHit);
    cell.mark->SetColorOption(has(HR) ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    UIUtil::SetColor(cell.label, has(HR) ? ink : isHit ? chalk : mist);
}

// The order of the tests is the ranking: a win or a loss hides a save or a hold, and a pitcher
// with none of them gets the faint colour.
int ColorOfDecision(const PitcherRecord& record) {
    constexpr int cold = 3, good = 12, lowered = 15, faint = 4;
    using enum PitcherRecordType;
    if (record.GetRecord(Win)) return good;
    if (record.GetRecord(Lose)) return lowered;
    return record.GetRecord(Save) || record.GetRecord(Hold) ? cold : faint;
}
}  // namespace

bool MatchResult_RecordItemUI::Cell::Read(std::string_view name) {
    return KindOf<BoxScore::RecordType>().Read(&column, name);
}

void MatchResult_RecordItemUI::SetTitles(int titleID, const BoxScore::Innings& innings) {
    UIUtil::SetText(text_PlayerName, titleID);
    for (auto& cell : cells)
        UIUtil::SetText(cell.label,
                        innings.isPlayed(cell.column) ? BoxScore::GetRecordName(innings.Shown(cell.column)) : "");
}

void MatchResult_RecordItemUI::SetPitcherRecord(const PitcherRecord& record) {
    UIUtil::SetText(text_PlayerName, Manage::Utility::GetPlayerYearNameText(record.cardTID));
    for (auto& cell : cells) {
        UIUtil::SetText(cell.label, BoxScore::GetPitcherRecord(cell.column, record));
        if (cell.column == BoxScore::RecordType::WinLose) UIUtil::SetColor(cell.label, ColorOfDecision(record));
    }
}

void MatchResult_RecordItemUI::SetBatterRecord(const BatterRecord& record, const Match::GameSituation::List& hisPlays,
                                               const BoxScore::Innings& innings) {
    UIUtil::SetText(text_PlayerName, Manage::Utility::GetPlayerYearNameText(record.cardTID));
    for (auto& cell : cells) {
        const BoxScore::RecordType column = innings.Shown(cell.column);
        UIUtil::SetText(cell.label,
                        innings.isPlayed(cell.column) ? BoxScore::GetBatterRecord(column, record, hisPlays) : "");
        // Cells without a mark, such as totals, keep the colour of their template.
        if (cell.mark) MarkHits(cell, BoxScore::TurnsAtBat(+column, hisPlays));
    }
}

void MatchResult_RecordItemUI::SetStripe(int index) {
    ColorUnitUtility::SetColorUnit(sprite_BG, index % 2 ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
}

// An index other than 0 or 1 would hide both pages.
void MatchResult_RecordItemUI::SetPage(int index) {
    UIUtil::SetActive(go_Page1, index == 0);
    UIUtil::SetActive(go_Page2, index == 1);
}
