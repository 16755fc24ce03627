#include "protocol/championship/ChampionshipRecords.h"

#include "cards/club/Development.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "foundation/app/DataCenter.h"

namespace Net::GProtocol {
namespace {
ItemUnitEx ToEquipment(const CHAMP_EQUIPMENT& told) { return {told.itemTID, 0, told.expireTime, 1, told.effectTID}; }

// Whoever else works for a club doesn't come along.
void ReadStaff(const std::vector<MYCLUB_INFO::Staff>& told, MyClub::TeamHeadCoach& headCoach) {
    constexpr int headCoachKind = 0;
    headCoach.Reset();
    for (auto& staff : told)
        if (staff.kind == headCoachKind) headCoach.ApplyCoach(staff.uniqueID, staff.expireTime);
}
}  // namespace

Championship::User ToUser(const CHAMP_USER& told) {
    Championship::User user;
    user.accountID = told.accountID;
    user.accountDivision = told.accountDivision;
    user.accountName = told.accountName;
    user.emblemTID = told.emblemTID;
    user.skinTID = told.skinTID;
    user.accountExp = told.accountExp;
    return user;
}

Championship::User ToUser(const CHAMP_PROFILE& told) {
    auto user = ToUser(told.user);
    user.connectState = told.connectState;
    user.loginSec = told.loginSec;
    return user;
}

Championship::User ToUser(const CHAMP_MEMBER& told) {
    auto user = ToUser(told.profile);
    user.joinTime = told.joinDate;
    return user;
}

Championship::RoundMatch ToMatch(const CHAMP_MATCH& told) {
    Championship::RoundMatch match;
    match.roundNo = told.roundNo;
    match.matchNo = told.matchNo;
    match.matchState = Championship::MatchState(int(told.matchState));
    match.topSeedNo = told.topSeedNo;
    match.botSeedNo = told.botSeedNo;
    match.topScore = told.topScore;
    match.botScore = told.botScore;
    match.winSeedNo = told.winSeedNo;
    match.ApplyDraw(Championship::DrawRecType(int(told.drawType)), told.topRecord, told.botRecord);
    return match;
}

void ReadLimits(const CHAMP_LIMITS& told, Championship::Limit& limits) {
    using enum Championship::Limit::Type;
    limits.Clear();
    if (told.averageOverall > 0) limits.Add(Roster_AvgOvr, told.averageOverall);
    if (told.cardOverall > 0) limits.Add(Roster_CardOvr, told.cardOverall);
    if (told.cardKind > 0) limits.Add(Roster_CardKind, told.cardKind);
}

Championship::TournamentReward ToReward(const CHAMP_TOURNAMENT_REWARD& told) {
    Championship::TournamentReward reward;
    reward.officialIndex = told.officialID;
    reward.champMode = Championship::ChampMode(int(told.champType));
    if (auto entry = ChampionshipEntryOptionTBL::GetData(told.entryTID)) reward.totalRoundNo = entry->maxRound;
    if (reward.champMode == Championship::ChampMode::Custom) reward.roomNo = told.roomNo;
    reward.roomName = told.roomName;
    reward.userRanking = told.userRanking;
    reward.winner = ToUser(told.winner);
    reward.second = ToUser(told.second);
    reward.winnerReward = {told.winnerItemTID, told.winnerItemCount};
    reward.secondReward = {told.secondItemTID, told.secondItemCount};
    reward.userReward = {told.userItemTID, told.userItemCount};
    return reward;
}

void ReadSummary(const CHAMP_ROOM_SUMMARY& told, Championship::RoomInfo& room) {
    room.roomID = told.roomID;
    room.champType = Championship::ChampMode(int(told.champType));
    room.champState = Championship::ChampState(int(told.champState));
    room.roomName = told.roomName;
    room.roundNo = told.roundNo;
    room.memberCount = told.memberCount;
}

Championship::RoomInfo ToRoom(const CHAMP_ROOM& told) {
    constexpr int secondsOfMinute = 60;
    Championship::RoomInfo room;
    ReadSummary(told.summary, room);
    room.isSecret = told.isSecret != 0;
    room.password = told.password;
    room.manager = ToUser(told.manager);
    room.startReadyTerm =
        ChampionshipDefineTBL::GetData(ChampionshipDefineData::RoomStartEnterWaitTime) * secondsOfMinute;
    room.SetInning(told.inningTID);
    room.SetEntry(told.entryTID);
    room.SetCost(told.costTID);
    room.SetPlayerType(told.playerTypeTID);
    room.SetRemainSec(told.remainSec);
    room.UpdateRoomState();
    return room;
}

Championship::UserList ToMembers(const A_CHAMP_JOININFO& told) {
    Championship::UserList members;
    for (auto& joined : told.joined) {
        auto known =
            std::ranges::find(told.members, joined.accountID, [](auto& member) { return member.user.accountID; });
        auto member = known != told.members.end() ? ToUser(*known) : Championship::User();
        member.accountID = joined.accountID;
        member.joinTime = joined.date;
        members.Add(MakeShared<Championship::User>(member));
    }
    members.Sort();
    return members;
}

bool ReadCards(const std::vector<CHAMP_CARD>& told, Roster& roster) {
    for (auto& made : told) {
        auto card =
            roster.BuildToLineup(made.cardTID, made.cardTID, made.slotIndex, PlayerPosition(int(made.position)));
        if (!card) return false;
        MyClub::Develop(*card, {0, 0, made.trainingStats, made.skillTIDs, made.enhanceCount, 0});
        card->ApplyCondition(made.conditionTID, made.conditionSteps, DataCenter::GlobalData::dayOfWeek);
    }
    return true;
}

bool ReadTeam(const CHAMP_TEAM& told, Championship::Team& team) {
    team.SetTeamTID(told.teamTID);
    team.uniform = ToEquipment(told.uniform);
    team.patch = ToEquipment(told.patch);
    team.teamRoster = MakeShared<Roster>();
    if (!ReadCards(told.cards, *team.teamRoster)) return false;
    ReadStaff(told.staff, team.headCoach);
    return true;
}

std::vector<CHAMP_PLACED_CARD> LineupOf(const Shared<Roster>& roster) {
    std::vector<CHAMP_PLACED_CARD> lineup;
    if (!roster) return lineup;
    for (auto& card : roster->GetMainRosterPlayers())
        lineup.push_back({card->cardUID, card->cardTID(), uint8_t(card->position()), uint8_t(card->slotIndex())});
    return lineup;
}
}  // namespace Net::GProtocol
