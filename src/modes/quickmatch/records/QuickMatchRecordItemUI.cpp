#include "modes/quickmatch/records/QuickMatchRecordItemUI.h"

#include "cards/utility/PlayerUtility.h"
#include "match/results/MatchOutcome.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(QuickMatchRecordItemUI::Side)
COMPONENT(QuickMatchRecordItemUI)

void QuickMatchRecordItemUI::Side::Apply(const QuickMatch::RecordData& game, bool isHome) const {
    bool hasWon = (game.homeScore > game.awayScore) == isHome;
    unit_Team->Apply(isHome ? game.homeTeamTID : game.awayTeamTID);
    UIUtil::SetActive(go_Myteam, game.isHome == isHome);
    UIUtil::SetActive(go_Pitcher, game.awayScore != game.homeScore);
    UIUtil::SetText(text_pitcher,
                    Manage::Utility::GetPlayerNameText(hasWon ? game.winPitcherTID : game.losePitcherTID));
    UIUtil::SetImage(image_pitcher, UIUtil::GetAtlas("QuickMatch"), hasWon ? "S_IMG_010" : "S_IMG_011");
}

void QuickMatchRecordItemUI::Apply(const QuickMatch::RecordData& game, QuickMatch::Mode mode) {
    constexpr int score = 930322, against = 930323;
    struct Word {
        int stringID, colorID;
    };
    constexpr Word won{900120, 12}, lost{900122, 15}, drawn{900165, 6};
    bool isDraw = game.awayScore == game.homeScore;
    Word result = isDraw ? drawn : game.state == +Match::MatchResult::Win ? won : lost;

    away.Apply(game, false);
    home.Apply(game, true);
    UIUtil::SetText(text_score, score, game.awayScore, game.homeScore);
    UIUtil::SetText(text_result, result.stringID);
    UIUtil::SetColor(text_result, result.colorID);
    UIUtil::SetActive(text_DrawDesc, isDraw);
    UIUtil::SetText(text_EnemyName, against, game.name);
    UIUtil::SetActive(text_EnemyName, mode != QuickMatch::Mode::vsCom);
}
