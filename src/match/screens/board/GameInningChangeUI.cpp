#include "match/screens/board/GameInningChangeUI.h"

#include "cards/records/BatterRecord.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "match/screens/InGameUtility.h"
#include "match/screens/board/PlayerCardSlot.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(GameInningChangeUI)
RECORD(GameInningChangeUI::TeamInfo)
RECORD(GameInningChangeUI::NextBatter)

void GameInningChangeUI::TeamInfo::Apply(const Match::Team& team) {
    const Match::GameScoreboard& board = Match::Instance::gameInfo().gameScore;
    const Match::BaseRecord& line =
        &team == Match::Instance::gameMgr->awayTeam.get() ? board.awayRecord : board.homeRecord;
    unitTeam->Apply(team.teamInfo->teamTID);
    if (InGameUI::Utility::IsOneClub()) unitTeam->SetTeamNameByUserName(team.teamInfo->teamName);
    UIUtil::SetText(txtR, "{0}", line.runs);
    UIUtil::SetText(txtH, "{0}", line.hits);
    UIUtil::SetText(txtE, "{0}", line.errors);
    UIUtil::SetText(txtB, "{0}", line.balls);
}

void GameInningChangeUI::NextBatter::Apply(const Match::Player& batter) {
    const BatterRecord* today = batter.batterRec();
    uiCard->SetPlayer(batter.playerBase);
    UIUtil::SetText(txtPlayerName, "{0}.{1}", batter.batterIdx() + 1, batter.name());
    UIUtil::SetActive(txtBatterRecord, !batter.playerBase->isPitcher());
    UIUtil::SetText(txtBatterRecord, "{0}/{1}", today ? today->HIT() : 0, today ? today->AB() : 0);
}

bool GameInningChangeUI::IsShownIn(State state) const {
    return state == State::ChangeInning && !Match::Instance::gameMgr->isHighlightGame();
}

void GameInningChangeUI::Apply(State) {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    uiAway.Apply(*Match::Instance::gameMgr->awayTeam);
    uiHome.Apply(*Match::Instance::gameMgr->homeTeam);
    const bool isMiddle = game.inningType() == Match::InningType::Top;
    UIUtil::SetText(txtInnning, isMiddle ? Texts::middleOfInning : Texts::endOfInning, game.inning());

    const Match::Team& comingIn = Match::Instance::defenseTeam();
    unitNextOffTeam->Apply(comingIn.teamInfo->teamTID);
    int order = Match::ActState::FirstInOrder(comingIn, isMiddle ? game.inning() : game.inning() + 1);
    for (NextBatter& slot : nextBatters)
        if (const Match::Player* batter = comingIn.FindBatterByIndex(order++ % Match::battingOrderCount))
            slot.Apply(*batter);
}
