#include "protocol/account/Profile.h"

#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/packets/ProfilePackets.h"

namespace Net::GProtocol {
namespace {
DashBoardManager& DashBoard() { return *DataCenter::Inst::dashboardMgr; }

DashBoardManager::Account ToAccount(const A_ACCOUNT_GAMEINFO& info) {
    DashBoardManager::Account account;
    account.accountID = info.accountID;
    account.accountName = info.accountName;
    account.accountExp = info.accountExp;
    account.division = info.division;
    account.emblemTID = info.emblemTID;
    account.skinTID = info.skinTID;
    account.achievementCompleteCount = info.achievementCompleteCount;
    account.isMyClubCreate = info.isMyClubCreate == 1;
    account.myClubOverall = info.myClubOverall;
    return account;
}

DashBoardManager::ChampionShipInfo ToChampionship(const A_ACCOUNT_GAMEINFO::Championship& info) {
    return {info.officialIndex,
            info.name,
            info.state,
            info.start,
            info.end,
            info.entryTID,
            info.joinUserCount,
            info.isPreliminarySkipped,
            info.preliminaryRank,
            info.preliminaryRankPoint,
            info.preliminaryPlayCount,
            info.tournamentRound,
            info.championshipRound};
}

// What was told of the one before isn't his.
void ShowAnother(int accountID) {
    auto& board = DashBoard();
    if (board.account.accountID == accountID) return;
    board.myClubTeamTID = 0;
    board.season = {};
    board.quickMatchWLD = {};
    board.quickMatchRecord = {};
    board.myClubRecord = {};
}
}  // namespace

DashBoardManager& ChangedDashBoard() {
    DashBoardManager::changed.Raise();
    return DashBoard();
}

Result VisitProfile(int accountID) { return Request(R_ACCOUNT_GAMEINFO{accountID}); }
Result OnSend_R_ACCOUNT_PLAYBOARD_MYCLUB(int gameIndex) { return Request(R_ACCOUNT_PLAYBOARD_MYCLUB{gameIndex}); }
Result OnSend_R_ACCOUNT_PLAYBOARD_QUICKMATCH(int gameIndex) {
    return Request(R_ACCOUNT_PLAYBOARD_QUICKMATCH{gameIndex});
}

Result OnRecv_A_ACCOUNT_GAMEINFO(PacketRead& packet) {
    A_ACCOUNT_GAMEINFO info;
    auto result = Answer(packet, info);
    if (!result.isOK()) return result;
    ShowAnother(info.accountID);
    auto& board = ChangedDashBoard();
    board.account = ToAccount(info);
    board.ladders = {};
    for (auto& ladder : info.ladders) board.ladders.SetLadder(ladder.kind, ladder.rank, ladder.rankPoint);
    board.championShipInfo = ToChampionship(info.championship);
    return result;
}

Result OnRecv_A_ACCOUNT_PLAYBOARD_MYCLUB(PacketRead& packet) {
    A_ACCOUNT_PLAYBOARD_MYCLUB answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& board = ChangedDashBoard();
    board.myClubTeamTID = answer.teamTID;
    board.account.myClubOverall = answer.teamOverall;
    board.season = {.seasonSeries = answer.seasonSeries,
                    .seasonLevel = answer.seasonLevel,
                    .rank = answer.rank,
                    .isPostSeason = answer.isPostSeason != 0,
                    .win = answer.win,
                    .lose = answer.lose,
                    .draw = answer.draw,
                    .roundNumber = answer.roundNumber};
    for (auto& ladder : answer.ladders) {
        auto& info = board.ladders.GetLadder(ladder.kind);
        info.SetCurrRank(ladder.rank, ladder.rankPoint);
        info.record = {ladder.win, ladder.draw, ladder.lose};
    }
    return result;
}

Result OnRecv_A_ACCOUNT_PLAYBOARD_QUICKMATCH(PacketRead& packet) {
    A_ACCOUNT_PLAYBOARD_QUICKMATCH answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& records = ChangedDashBoard().quickMatchWLD;
    for (auto& tally : answer.tallies)
        if (tally.kind < records.size()) records[tally.kind] = {tally.win, tally.lose, tally.draw};
    return result;
}
}  // namespace Net::GProtocol
