#include "club/lineup/LineupView.h"

#include "club/lineup/MyClubLineupViewBoxUI.h"
#include "facts/ladder/UserLineupInfo.h"
#include "net/Request.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "texts/Answers.h"
#include "ui/boxes/MessageBoxUI.h"

using Net::UserLineupInfo;

static LineupUI::LadderRecords FiguresOf(const std::optional<UserLineupInfo::Record>& ladder) {
    const auto record = ladder.value_or(UserLineupInfo::Record());
    return {float(record.winPoint), float(record.winCount),    float(record.loseCount), float(record.drawCount),
            record.winRate(),       float(record.streakCount), float(record.prevRank)};
}

void MyClub::ViewLineup(int accountID) {
    Net::Ask<Net::A_VERSUS_USER_LINEUP>(Net::R_VERSUS_USER_LINEUP{accountID},
                                        [](auto& told) { ShowLineup(Net::GProtocol::ToLineup(told), true); });
}

void MyClub::ShowLineup(const UserLineupInfo& club, bool hasRecord) {
    if (club.teamRoster->lineupCount() < 1) return void(MessageBoxUI::Open(MsgType::Ok, Texts::nobodyPlaysForClub));
    // A new record: the box's last may still lead to the player's own lineup.
    auto view = MakeShared<LineupUI::LadderViewSetInfo>();
    view->account = {club.accountID, club.accountName, club.accountExp};
    view->userEmblemTID = club.emblemTID;
    view->headCoachTID = club.staffTID;
    for (auto [slotNumber, deckTID] : club.teamDecks) {
        if (slotNumber < 1) continue;
        view->teamDeckTIDs.resize(size_t(slotNumber));  // they come in order
        view->teamDeckTIDs.back() = deckTID;
    }
    view->uniformTID = club.uniformTID;
    view->uniformEffTID = club.uniformEffTID;
    view->patchTID = club.patchTID;
    view->patchEffTID = club.patchEffTID;
    view->useRecord = hasRecord;
    view->actionRec = FiguresOf(club.actionRec);
    view->highlightRec = FiguresOf(club.highlightRec);
    LineupUI::SetInfo& lineup = *view->manageInfo;
    lineup.teamTID = club.teamTID;
    lineup.teamRoster = club.teamRoster;
    lineup.isMyPlayer = false;
    lineup.isViewMode = lineup.isDetailBoxTab = true;
    MyClubLineupViewBoxUI::Open(view);
}
