#include "modes/quickmatch/records/QuickMatchRecordItemUI.h"

#include "cards/utility/PlayerUtility.h"
#include "match/results/MatchOutcome.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(QuickMatchRecordItemUI::Side)
COMPONENT(QuickMatchRecordItemUI)

void QuickMatchRecordItemUI::Side::Apply(const QuickMatch::RecordData& game, bool isHome) const {
    bool hasWon = (game.homeScore > game.awayScore) == isHome;
    unit_Team->Apply(isHome ? game.homeTeamTID : game.awayTeamTID);
    UIUtil::SetActive(go_Myteam, game.isHome == isHome);
    UIUtil::SetActive(go_Pitcher, game.awayScore != game.homeScore && !game.hasLeft && !game.isWalkover);
    UIUtil::SetText(text_pitcher,
                    Manage::Utility::GetPlayerNameText(hasWon ? game.winPitcherTID : game.losePitcherTID));
    UIUtil::SetImage(image_pitcher, UIUtil::GetAtlas("QuickMatch"), hasWon ? "S_IMG_010" : "S_IMG_011");
}

void QuickMatchRecordItemUI::Apply(const QuickMatch::RecordData& game, QuickMatch::Mode mode) {
    struct Word {
        int stringID, colorID;
    };
    constexpr Word won{Texts::wordWin, 12}, lost{Texts::wordLoss, 15}, drawn{Texts::wordDraw, 6};
    const bool isDraw = game.state == +Match::MatchResult::Draw;
    const Word result = isDraw ? drawn : game.state == +Match::MatchResult::Win ? won : lost;

    away.Apply(game, false);
    home.Apply(game, true);
    UIUtil::SetText(text_score, Texts::scoreOfMatch, game.awayScore, game.homeScore);
    UIUtil::SetText(text_result, result.stringID);
    UIUtil::SetColor(text_result, result.colorID);
    UIUtil::SetActive(text_DrawDesc, isDraw || game.hasLeft || game.isWalkover);
    if (game.hasLeft) UIUtil::SetText(text_DrawDesc, Texts::youLeftEarly);
    if (game.isWalkover) UIUtil::SetText(text_DrawDesc, Texts::opponentLeftEarly);
    UIUtil::SetText(text_EnemyName, Texts::againstTeam, game.name);
    UIUtil::SetActive(text_EnemyName, mode != QuickMatch::Mode::vsCom);
}
