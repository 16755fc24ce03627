#include "club/lineup/LineupView.h"

#include "club/lineup/MyClubLineupViewBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "texts/Answers.h"
#include "ui/boxes/MessageBoxUI.h"

using Net::UserLineupInfo;

namespace {
LineupUI::LadderRecords FiguresOf(const std::optional<UserLineupInfo::Record>& ladder) {
    const auto record = ladder.value_or(UserLineupInfo::Record());
    return {float(record.winPoint), float(record.winCount),    float(record.loseCount), float(record.drawCount),
            record.winRate(),       float(record.streakCount), float(record.prevRank)};
}

// Its record is a new one: the box's last may still lead to the player's own lineup.
void ShowLineup(const UserLineupInfo& club, bool hasRecord) {
    auto view = MakeShared<LineupUI::LadderViewSetInfo>();
    view->account = {club.accountID, club.accountName, club.accountExp};
    view->userEmblemTID = club.emblemTID;
    view->headCoachTID = club.staffTID;
    for (auto [slotNumber, deckTID] : club.teamDecks) {
        if (slotNumber < 1) continue;
        view->teamDeckTIDs.resize(size_t(slotNumber));  // they come in order
        view->teamDeckTIDs.back() = deckTID;
    }
    view->uniformTID = club.uniformTID, view->uniformEffTID = club.uniformEffTID;
    view->patchTID = club.patchTID, view->patchEffTID = club.patchEffTID;
    view->useRecord = hasRecord;
    view->actionRec = FiguresOf(club.actionRec), view->highlightRec = FiguresOf(club.highlightRec);
    LineupUI::SetInfo& lineup = *view->manageInfo;
    lineup.teamTID = club.teamTID;
    lineup.teamRoster = club.teamRoster;
    lineup.isMyPlayer = false;
    lineup.isViewMode = lineup.isDetailBoxTab = true;
    MyClubLineupViewBoxUI::Open(view);
}
}  // namespace

void MyClub::OpenLineupView(bool hasRecord) {
    const auto& club = DataCenter::Inst::myClubMgr->viewedLineup;
    if (club.teamRoster->lineupCount() > 0)
        ShowLineup(club, hasRecord);
    else
        MessageBoxUI::Open(MsgType::Ok, Texts::nobodyPlaysForClub);
}

RECEIVE(A_VERSUS_USER_LINEUP) {
    auto result = Net::GProtocol::OnRecv_A_VERSUS_USER_LINEUP(packet);
    if (result.isOK()) MyClub::OpenLineupView(true);
    return DataGlobalProtocol::OrShowFailure(result);
}
