#include "service/championship/Lobby.h"

#include "facts/championship/RoomNameRules.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "service/account/Wallet.h"
#include "service/championship/Describe.h"
#include "service/championship/Guests.h"
#include "service/championship/Hall.h"
#include "service/championship/Invites.h"
#include "service/championship/Official.h"
#include "service/championship/Prizes.h"
#include "service/championship/Progress.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Always.h"
#include "service/server/Day.h"

// Rooms that players open, before they are entered.
namespace Service::Cups {
namespace {
using enum ChampionshipDefineData;
constexpr int mostRooms = 20;  // in one answer

Cup FindRoom(Session& player, int id) {
    auto cup = Cup::Find(player.store(), id);
    if (!cup || cup->officialID || cup->state == ChampState::End) throw Refusal{E_CHAMP_NOT_EXISTS};
    return *cup;
}

// --- The list: rooms that one can join come first, and of them those with a person ---

struct Filter {
    int playerTypeTID = 0, inningTID = 0, entryTID = 0, costTID = 0;  // 0 is any
};
template <class Answer>
void ListRooms(Session& player, int first, int count, const Filter& filter, Answer& answer) {
    Guests::KeepRoomsOpen(player);
    answer.startIndex = std::max(first, 1);
    const size_t asked = size_t(std::clamp(count, 0, mostRooms));
    for (auto& [id] : player.store().Rows<int>(
             "SELECT id FROM cup WHERE official = 0 AND state < ? AND ?2 IN (0, playerType) AND ?3 IN (0, inning)"
             " AND ?4 IN (0, entry) AND ?5 IN (0, cost) ORDER BY state, deadline <= ?6,"
             " NOT EXISTS (SELECT 1 FROM cupMember WHERE cup = id AND account < ?7 AND NOT isGone), deadline, id",
             +ChampState::End, filter.playerTypeTID, filter.inningTID, filter.entryTID, filter.costTID,
             Day::UnixNow() + SecondsToStart(), Neighbours::firstAccount))
        if (++answer.maxCount >= answer.startIndex && answer.rooms.size() < asked) {
            const Cup cup = Cup::Find(player.store(), id).value();
            answer.rooms.push_back(Told(player, cup, player.server.The<Invites>().MayKnowPin(cup, player.account)));
        }
    TellMissed(player);
}

const Handler lobbyInfo = Always<Net::R_CHAMP_LOBBY_INFO, Net::A_CHAMP_LOBBY_INFO>();

const Handler listRooms([](Session& player, const Net::R_CHAMP_DEFAULT_LIST& asked, Net::A_CHAMP_DEFAULT_LIST& answer) {
    ListRooms(player, asked.startIndex, asked.count, {}, answer);
    return S_SUCCESS;
});

const Handler searchRooms([](Session& player, const Net::R_CHAMP_SEARCH& asked, Net::A_CHAMP_SEARCH& answer) {
    ListRooms(player, asked.startIndex, asked.count,
              {asked.playerTypeTID, asked.inningTID, asked.entryTID, asked.costTID}, answer);
    return answer.maxCount ? S_SUCCESS : S_CHAMP_SEARCH_RESULT_IS_EMPTY;
});

// --- Opening and joining ---

void CheckName(const std::string& name) {
    using enum ::Championship::NameFault;
    switch (::Championship::FaultOfRoomName(name)) {
        case None: return;
        case HasWrongLength: throw Refusal{E_STRING_INVALID_LENGTH};
        case IsRude: throw Refusal{E_STRING_EXISTS_SLANG};
        case IsMissing:
        case HasWrongLetters: throw Refusal{E_STRING_INVALID};
    }
}

void CheckPin(const Net::R_CHAMP_CREATE& asked) {
    constexpr int longestPin = 9999;
    const bool isPin = asked.password > 0 && asked.password <= longestPin;
    if (asked.isSecret ? !isPin : asked.password != 0) throw Refusal{E_CHAMP_INVALID_PASSWORD};
}

Cup Draft(Session& player, const Net::R_CHAMP_CREATE& asked) {
    CheckName(asked.roomName);
    CheckPin(asked);
    Cup cup;
    cup.name = asked.roomName;
    cup.pin = asked.password;
    cup.host = player.account;
    cup.inningTID = asked.inningTID;
    cup.entryTID = asked.entryTID;
    cup.costTID = asked.costTID;
    cup.playerTypeTID = asked.playerTypeTID;
    if (!cup.length() || !cup.size() || cup.size()->isOnlyOfficial || !cup.fee() || !cup.teams())
        throw Refusal{E_CHAMP_SEARCH_IS_INVALID};
    cup.deadline = Day::UnixNow() + ChampionshipDefineTBL::GetData(ChampionshipRecruitTime) * secondsOfAMinute;
    return cup;
}

const Handler openRoom([](Session& player, const Net::R_CHAMP_CREATE& asked, Net::A_CHAMP_CREATE& answer) {
    Neighbours::MoveIn(player);
    Cup cup = Draft(player, asked);
    const Team team = cup.Build(player, asked.teamTID, asked.lineup);
    cup.Create(player.store());
    cup.Join(player.store(), player.account, Day::UnixNow(), team);
    answer.spent = PayFee(player, cup);
    answer.wallet = Wallet::All(player);
    answer.roomID = player.server.The<Hall>().SecretOf(player.account);
    return S_SUCCESS;
});

const Handler joinRoom([](Session& player, const Net::R_CHAMP_JOIN& asked, Net::A_CHAMP_JOIN& answer) {
    Cup cup = FindRoom(player, asked.roomID);
    if (cup.state != ChampState::Wait) return E_CHAMP_ALREADY_START_CHAMP;
    if (!cup.isOpen(Day::UnixNow())) return E_CHAMP_JOIN_IS_BLOCK;
    player.server.The<Invites>().CheckPin(cup, player.account, asked.password);
    if (cup.isFull()) return E_CHAMP_JOIN_MEMBER_IS_OVER;
    cup.Join(player.store(), player.account, Day::UnixNow(), cup.Build(player, asked.teamTID, asked.lineup));
    answer.spent = PayFee(player, cup);
    answer.wallet = Wallet::All(player);
    answer.roomID = player.server.The<Hall>().SecretOf(player.account);
    player.server.The<Hall>().Tell(cup, Net::E_CHAMP_JOIN{Told(player, cup.members.back())}, player.account);
    return S_SUCCESS;
});

const Handler previewRoom([](Session& player, const Net::R_CHAMP_JOININFO& asked, Net::A_CHAMP_JOININFO& answer) {
    const Cup cup = FindRoom(player, asked.roomID);
    answer.room = Told(player, cup, player.server.The<Invites>().MayKnowPin(cup, player.account));
    for (auto& member : cup.members) {
        answer.joined.push_back({int(member.account), ToDate(member.joined)});
        answer.members.push_back(ProfileOf(player, member.account));
    }
    return S_SUCCESS;
});
const Handler previewMembers = Always<Net::R_CHAMP_JOININFO_MEMBER, Net::A_CHAMP_JOININFO_MEMBER>();

const Handler checkPin([](Session& player, const Net::R_CHAMP_PASSWORD_CHECK& asked,
                          Net::A_CHAMP_PASSWORD_CHECK& answer) {
    player.server.The<Invites>().CheckPin(FindRoom(player, asked.roomID), player.account, asked.password);
    answer.roomID = asked.roomID;
    answer.password = asked.password;
    return S_SUCCESS;
});

const Handler isSecret([](Session& player, const Net::R_CHAMP_SECRET_CHECK& asked, Net::A_CHAMP_SECRET_CHECK& answer) {
    answer.roomID = asked.roomID;
    answer.isSecret = FindRoom(player, asked.roomID).pin != 0;
    return S_SUCCESS;
});

const Handler settleInvitation([](Session& player, const Net::N_CHAMP_INVITE_ANSWER&) {
    player.server.The<Invites>().Settle(player.account);
});

const Handler findServer([](Session& player, const Net::R_CHAMP_SERVER_CONFIG&, Net::A_CHAMP_SERVER_CONFIG& answer) {
    if (!Cup::Of(player.store(), player.account)) return E_CHAMP_NOT_EXISTS;
    const auto [host, port] = player.server.AddressFor(player, SERVER_TYPE::CHAMPSERVER);
    answer.host = {host};
    answer.port = port;
    return S_SUCCESS;
});
}  // namespace

Net::E_LOAD_CHAMP_SERVER_INFO LoadOf(Session& player) {
    player.server.The<Calendar>();
    const auto cup = Cup::Of(player.store(), player.account);
    const auto [host, port] = player.server.AddressFor(player, SERVER_TYPE::CHAMPSERVER);
    if (!cup || cup->state == ChampState::End) return {0, 0, {host}, port};
    const bool isInRoom = !cup->officialID || Official::IsInTournament(*cup, player.account);
    const int seat = isInRoom ? player.server.The<Hall>().SecretOf(player.account) : 0;
    return {seat, cup->officialID, {host}, port};
}

void TellMissed(Session& player) {
    auto cup = Cup::Of(player.store(), player.account);
    if (!cup) return;
    if (cup->officialID && cup->state >= ChampState::Tournament && !Official::IsInTournament(*cup, player.account))
        player.Send(Net::E_CHAMP_PRELIMINARY_RESULT{TryoutResultOf(*cup, player.account)});
    else if (cup->state == ChampState::End)
        player.Send(Net::E_CHAMP_TOURNAMENT_REWARD_EX{RewardOf(player, *cup)});
    else
        return;
    cup->Dismiss(player.store(), player.account);
}

std::vector<Net::GAMEMONEY> PayFee(Session& player, const Cup& cup) {
    CheckMayPay(player.store(), player.account, cup);
    return Wallet::Pay(player, cup.fee()->guestCostType, cup.fee()->guestCost);
}
}  // namespace Service::Cups
