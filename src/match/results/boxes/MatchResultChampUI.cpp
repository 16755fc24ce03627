/*
 * Explains which team won a level match and by which comparisons. Open checks that the result is
 * valid, then ExplainLevelMatch turns the steps of Match::LevelMatch into one text, worded from
 * the user's side.
 */
#include "match/results/boxes/MatchResultChampUI.h"

#include "cards/utility/TextUtility.h"
#include "foundation/AppString.h"
#include "foundation/resources/UIResc.h"
#include "match/results/MatchOutcome.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MatchResultChampUI)
POPUP(MatchResultChampUI, 101, Popup::Page, 920, UIResc("Match", "MatchResultChampUI"))

static std::string ExplainLevelMatch(const Match::DataManager& match) {
    using Manage::Utility::GetStringFormat;
    const Match::LevelMatch level(*match.gameResult.gameSituation);
    // If the away team is not the user's, the user is taken to be at home.
    FieldType user = match.teamMgr.awayTeam()->myTeam ? FieldType::Away : FieldType::Home;

    std::string text;
    for (size_t i = 0; i < level.stepsTaken; ++i) {
        auto& step = level.steps[i];
        // Max as the better side stands for neither, so the step was even.
        auto& word = AppString::GetString(step.better == FieldType::Max ? Texts::even
                                          : step.better == user         ? Texts::youLead
                                                                        : Texts::youTrail);
        // Each later step passes the text so far into its own template, so the sentence grows:
        // home runs, then hits around it, then strikeouts around both. The order of the arguments
        // must fit the templates.
        text = i == 0 ? GetStringFormat(Texts::tieBreakHomeRuns, word, step.away, step.home)
                      : GetStringFormat(i == 1 ? Texts::tieBreakHits : Texts::tieBreakStrikeouts, text, word, step.away,
                                        step.home);
    }
    return GetStringFormat(Texts::wonByTieBreak, match.teamMgr.GetTeam(level.winner)->teamName, text);
}

void MatchResultChampUI::Open(const Match::DataManager& match) {
    // Must come first, since the explanation dereferences gameSituation.
    if (!match.gameResult.isValid()) return;
    auto box = MainUI::Open<MatchResultChampUI>(UI::MatchResultChampUI);
    if (box) UIUtil::SetText(box->text_Result, ExplainLevelMatch(match));
}

void MatchResultChampUI::Close() { MainUI::InactiveUI(UI::MatchResultChampUI); }
