#include "match/results/earned/MatchResultExpModeUI.h"

#include "facts/match/DataManager.h"
#include "foundation/resources/UIResc.h"
#include "match/results/earned/IMatchResultPageUI.h"
#include "match/results/earned/MatchResultChampPreliminaryUI.h"
#include "match/results/earned/MatchResultMyClubSeasonUI.h"
#include "match/results/earned/MatchResultMyClubVersusUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(IMatchResultPageUI)
COMPONENT(MatchResultExpModeUI)

int MatchResultExpModeUI::ModePageOf(const Match::DataManager& match) {
    using enum Match::GameSubMode;
    switch (match.gameSubMode) {
        case MyClub_Ladder: return MatchResultMyClubVersusUI::RESC_TID;
        case MyClub_Season: return MatchResultMyClubSeasonUI::RESC_TID;
        case Championship_Official:
            return match.gameContents.isChampPreMatch ? MatchResultChampPreliminaryUI::RESC_TID : 0;
        default: return 0;
    }
}

void MatchResultExpModeUI::Apply(const Match::DataManager& match) {
    ui_ExpPage->Apply(match);
    if (!modePageUI && HasModePage(match))
        modePageUI = MakeUI<IMatchResultPageUI>(go_ModePage, UIResc(ModePageOf(match)));
    if (!modePageUI) return;
    bool isVersus = match.gameSubMode == Match::GameSubMode::MyClub_Ladder;
    modePageUI->onOpenDetailBox = isVersus ? onOpenVersusDetailBox : onOpenPlayerExpBox;
    modePageUI->Apply(match);
}
