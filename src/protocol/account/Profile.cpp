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

ShownProfile& ChangedProfile() {
    DashBoardManager::changed.Raise();
    return *DashBoard().profile;
}

Result OnSend_R_ACCOUNT_GAMEINFO(int gameIndex) { return Request(R_ACCOUNT_GAMEINFO{gameIndex}); }
Result VisitProfile(int accountID) {
    DashBoard().subTab = 0;
    return OnSend_R_ACCOUNT_GAMEINFO(accountID);
}
Result OnSend_R_ACCOUNT_PLAYBOARD_MYCLUB(int gameIndex) { return Request(R_ACCOUNT_PLAYBOARD_MYCLUB{gameIndex}); }
Result OnSend_R_ACCOUNT_PLAYBOARD_QUICKMATCH(int gameIndex) {
    return Request(R_ACCOUNT_PLAYBOARD_QUICKMATCH{gameIndex});
}

Result OnRecv_A_ACCOUNT_GAMEINFO(PacketRead& packet) {
    A_ACCOUNT_GAMEINFO info;
    auto result = Answer(packet, info);
    if (!result.isOK()) return result;
    ShowAnother(info.accountID);
    auto& shown = ChangedProfile();
    if (shown.account.accountID != info.accountID) shown.Reset();
    shown.account = ToAccount(info);
    shown.ladders = {};
    for (auto& ladder : info.ladders) shown.ladders.SetLadder(ladder.kind, ladder.rank, ladder.rankPoint);
    DashBoard().account = shown.account;
    DashBoard().ladders = shown.ladders;
    DashBoard().championShipInfo = ToChampionship(info.championship);
    return result;
}

Result OnRecv_A_ACCOUNT_PLAYBOARD_MYCLUB(PacketRead& packet) {
    A_ACCOUNT_PLAYBOARD_MYCLUB board;
    auto result = Answer(packet, board);
    if (!result.isOK()) return result;
    auto& shown = ChangedProfile();
    shown.myClubTeamTID = board.teamTID;
    shown.account.myClubOverall = board.teamOverall;
    shown.season = {.seasonSeries = board.seasonSeries,
                    .seasonLevel = board.seasonLevel,
                    .rank = board.rank,
                    .isPostSeason = board.isPostSeason != 0,
                    .win = board.win,
                    .lose = board.lose,
                    .draw = board.draw,
                    .roundNumber = board.roundNumber};
    for (auto& ladder : board.ladders) {
        auto& info = shown.ladders.GetLadder(ladder.kind);
        info.SetCurrRank(ladder.rank, ladder.rankPoint);
        info.record = {ladder.win, ladder.draw, ladder.lose};
    }
    DashBoard().myClubTeamTID = shown.myClubTeamTID;
    DashBoard().account.myClubOverall = shown.account.myClubOverall;
    DashBoard().season = shown.season;
    DashBoard().ladders = shown.ladders;
    return result;
}

Result OnRecv_A_ACCOUNT_PLAYBOARD_QUICKMATCH(PacketRead& packet) {
    A_ACCOUNT_PLAYBOARD_QUICKMATCH board;
    auto result = Answer(packet, board);
    if (!result.isOK()) return result;
    auto& shown = ChangedProfile();
    for (auto& tally : board.tallies)
        if (tally.kind < shown.quickMatchWLD.size())
            shown.quickMatchWLD[tally.kind] = {tally.win, tally.lose, tally.draw};
    DashBoard().quickMatchWLD = shown.quickMatchWLD;
    return result;
}
}  // namespace Net::GProtocol
