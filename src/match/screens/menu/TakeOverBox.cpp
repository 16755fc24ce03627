#include "match/screens/menu/TakeOverBox.h"

#include "cards/utility/TextUtility.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"
#include "texts/MatchMenu.h"
#include "ui/boxes/MessageBoxUI.h"

using Manage::Utility::GetString, Manage::Utility::GetStringFormat;

static void OnAnswer(MsgID answer) {
    if (!Match::Instance::isValid()) return;
    Match::GameInterface& orders = Match::Instance::gameInterface();
    if (answer == MsgID::Ok) orders.OnManualMode();
    orders.OnPause(false);
}

void AskToTakeOver() {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const Match::Team& batting = Match::Instance::attackTeam();
    const auto box = MessageBoxUI::Open({
        .msgType = MsgType::OkCancel,
        .msg = GetStringFormat(Texts::oneSwingCouldTurnIt, game.inning(), game.awayScore(), game.homeScore(),
                               batting.curBatter()->name()),
        .onMessage = OnAnswer,
        .title = GetString(Texts::gameIsOnTheLine),
        .ok = GetString(batting.isMyTeam() ? Texts::takeTheBat : Texts::takeTheBall),
        .cancel = GetString(Texts::letItRun),
    });
    if (box) Match::Instance::gameInterface().OnPause(true);
}
