#include "match/screens/board/GameHighlightIntroUI.h"

#include "cards/utility/TeamUtility.h"
#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "texts/MatchBoard.h"
#include "ui/UIUtil.h"

COMPONENT(GameHighlightIntroUI)

bool GameHighlightIntroUI::IsShownIn(State state) const {
    return IsAnyOf(state, State::SimulatingEnd, State::ChangeReplay) &&
           !Match::Instance::dataMgr->gameContents.isMyClubSkipHighlight;
}

void GameHighlightIntroUI::Apply(State) {
    const Match::GameManager& game = *Match::Instance::gameMgr;
    SetTeam(label_AWAY, *game.awayTeam);
    SetTeam(label_HOME, *game.homeTeam);
    if (game.gameSubMode() == Match::GameSubMode::MyClub_Ladder) UIUtil::SetText(label_MODE, Texts::ladderHighlight);
    if (game.gameSubMode() == Match::GameSubMode::MyClub_Season) UIUtil::SetText(label_MODE, Texts::seasonGameIntro);
}

void GameHighlightIntroUI::SetTeam(const Ref<Text>& label, const Match::Team& team) {
    constexpr int textColor = 6, ownSideColor = 9;
    const Match::TeamInfo& info = *team.teamInfo;
    const Match::GameSubMode mode = Match::Instance::gameMgr->gameSubMode();
    UIUtil::SetColor(label, team.isMyTeam() ? ownSideColor : textColor);
    if (mode == Match::GameSubMode::MyClub_Ladder) UIUtil::SetText(label, info.teamName);
    if (mode == Match::GameSubMode::MyClub_Season)
        UIUtil::SetText(label, Manage::Utility::GetTeamName(info.teamTID, false, false));
}
