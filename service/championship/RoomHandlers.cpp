#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "service/championship/Describe.h"
#include "service/championship/Hall.h"
#include "service/championship/Invites.h"
#include "service/championship/MatchRoom.h"
#include "service/championship/Prizes.h"
#include "service/championship/Progress.h"
#include "service/duel/QuickMatching.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

// The championship server: a room and its members. `seat` is a member's connection to it.
namespace Service::Cups {
namespace {
Cup CupOf(const Session& seat) {
    auto cup = Cup::Of(seat.store(), seat.account);
    if (!cup) throw Refusal{E_CHAMP_IS_DESTROY};
    return *cup;
}

// His game must be logged in here as well.
bool IsMember(const Session& seat, int64_t account) {
    return Cup::IdOf(seat.store(), account) && seat.server.Find(account);
}

// He can't wait for another match at the same time.
void LeaveQuickMatch(Session& seat) {
    if (Session* game = seat.server.Find(seat.account)) seat.server.The<Duel::QuickMatching>().Leave(*game);
}

const Handler enter(
    [](Session& seat, const Net::R_USER_JOIN_CHAMP& asked, Net::A_USER_JOIN_CHAMP& answer) {
        auto account = seat.store().Value<int64_t>("SELECT id FROM account WHERE login = ?", asked.auth.deviceID);
        Hall& hall = seat.server.The<Hall>();
        if (!account || !IsMember(seat, *account) || !hall.Admit(seat, *account, asked.roomID))
            return E_CHAMP_NOT_EXISTS;
        seat.account = *account;
        hall.Enter(seat);
        LeaveQuickMatch(seat);
        answer.roomID = asked.roomID;
        return S_SUCCESS;
    },
    Handler::For::Anybody);

// --- All about the room: whoever was away has heard nothing meanwhile ---

// Of an official one, those who have come through its tryouts.
std::vector<Member> TakingPart(const Cup& cup) {
    std::vector<Member> members = cup.members;
    std::erase_if(members, [&](auto& member) { return cup.officialID && !member.seed; });
    return members;
}

void TellTeam(const Team& team, Net::A_CHAMP_INFO& answer) {
    answer.teamTID = team.told.teamTID;
    for (auto& card : team.told.cards) answer.cards.push_back({card});
    answer.uniform = team.told.uniform;
    answer.patch = team.told.patch;
    answer.staff = team.told.staff;
    answer.teamDecks = team.decks;
}

const Handler tellRoom([](Session& seat, const Net::R_CHAMP_INFO&, Net::A_CHAMP_INFO& answer) {
    const Cup cup = CupOf(seat);
    answer.officialID = cup.officialID;
    answer.room = Told(seat, cup, true);
    for (auto& member : TakingPart(cup))
        answer.members.push_back({.member = Told(seat, member),
                                  .seedNo = member.seed,
                                  .roundNo = cup.bracket.Reached(member.seed),
                                  .tryoutRank = cup.officialID ? member.seed : 0,  // the best of them meet the last
                                  .isReady = member.isReady || Day::UnixNow() >= ReadyAt(cup, member)});
    answer.matches = MatchesOf(seat.server, cup);
    for (int round = 1; round <= cup.size()->maxRound + 1; ++round)
        answer.rounds.push_back({round, ToDate(cup.DateOf(round))});
    answer.rewards = RewardsOf(cup);
    answer.limits = LimitsOf(cup);
    TellTeam(cup.TeamOf(seat.store(), seat.account), answer);
    answer.room.summary.memberCount = int(answer.members.size());
    answer.tryoutMemberCount = int(cup.members.size());  // anybody could come
    return S_SUCCESS;
});

// --- Before the start ---

const Handler startEarly([](Session& seat, const Net::R_CHAMP_STARTTIME_REDUCTION&, Net::A_CHAMP_STARTTIME_REDUCTION&) {
    Cup cup = CupOf(seat);
    if (cup.host != seat.account) return E_CHAMP_START_FAIL_NOT_CREATOR;
    if (!cup.isOpen(Day::UnixNow())) return E_CHAMP_ALREADY_STARTING;
    if (int(cup.members.size()) < cup.size()->entryMin) return E_CHAMP_START_FAIL_MEMBERCOUNT;
    Progress(seat.server, cup, Day::UnixNow()).StartSoon();
    cup.Save(seat.store());
    return S_SUCCESS;
});

const Handler invite([](Session& seat, const Net::R_CHAMP_INVITE& asked, Net::A_CHAMP_INVITE& answer) {
    seat.server.The<Invites>().Ask(seat, CupOf(seat), asked.accountID);
    answer.accountID = asked.accountID;
    return S_SUCCESS;
});

// The host may only leave while he is alone, and everybody else only while there is time to find another.
void CheckMayCancel(const Cup& cup, int64_t account) {
    if (cup.state != ChampState::Wait) throw Refusal{E_CHAMP_QUIT_FAIL_NOT_WAIT_STATE};
    if (cup.host == account) {
        if (cup.members.size() > 1) throw Refusal{E_CHAMP_QUIT_FAIL_IS_EXISTS_MEMBER};
        return;
    }
    const int last = ChampionshipDefineTBL::GetData(ChampionshipDefineData::RoomOutPossibleTime);
    if (cup.deadline - Day::UnixNow() <= last + SecondsToStart()) throw Refusal{E_CHAMP_ALREADY_STARTING};
}

const Handler cancelEntry([](Session& seat, const Net::R_CHAMP_JOIN_CANCEL&, Net::A_CHAMP_JOIN_CANCEL& answer) {
    Cup cup = CupOf(seat);
    CheckMayCancel(cup, seat.account);
    const Prize fee = FeeOf(cup);
    GiveFeeBack(seat.server, seat.account, cup);
    cup.Leave(seat.store(), seat.account);
    seat.server.The<Hall>().Tell(cup, Net::E_CHAMP_JOIN_CANCEL{int(seat.account)});
    if (cup.members.empty()) cup.Delete(seat.store());
    answer.itemTID = fee.count ? fee.itemTID : 0;
    answer.itemCount = int(fee.count);
    return S_SUCCESS;
});

// --- The tournament ---

Pairing& OwnMatch(Cup& cup, int64_t account) {
    if (cup.state != ChampState::Tournament) throw Refusal{E_CHAMP_NOT_TOURNAMENT_STATE};
    Pairing* match = cup.bracket.OpenOf(cup.Require(account).seed);
    if (!match || match->roundNo != cup.round) throw Refusal{E_CHAMP_IS_END};
    return *match;
}

template <class Answer>
void TellSeat(Session& seat, const Duel::Room& room, Answer& answer) {
    answer.matchID = uint32_t(room.seats[room.SideOf(seat.account)].secret);
    auto [host, port] = seat.server.AddressFor(seat, SERVER_TYPE::ASERVER);
    answer.host = {host};
    answer.port = port;
}

// First both must be ready, then one may begin alone, at last nobody begins any more. Invented people are always ready.
bool CanBegin(Cup& cup, const Pairing& match, const Member& own) {
    const int64_t left = cup.deadline - Day::UnixNow();
    if (left <= cup.length()->shutdownTime * secondsOfAMinute) throw Refusal{E_CHAMP_IS_BLOCK_MATCH};
    const Member& rival = *cup.WithSeed(own.seed == match.topSeedNo ? match.botSeedNo : match.topSeedNo);
    return own.isReady && (rival.isReady || Neighbours::isOne(rival.account) ||
                           left < cup.length()->singlePlayTime * secondsOfAMinute);
}

const Handler startMatch([](Session& seat, const Net::R_CHAMP_MATCH_START& asked, Net::A_CHAMP_MATCH_START& answer) {
    Server& server = seat.server;
    Cup cup = CupOf(seat);
    const Pairing match = OwnMatch(cup, seat.account);
    if (const Duel::Room* room = BracketMatch::Of(server, cup, match)) {
        answer.isContinue = true;
        TellSeat(seat, *room, answer);
        return S_SUCCESS;
    }
    LeaveQuickMatch(seat);
    if (!server.The<Duel::QuickMatching>().IsFree(seat.account)) return E_CHAMP_MATCH_IS_INITIALIZING;
    Member& own = cup.Require(seat.account);
    own.isReady = asked.isReady != 0;
    answer.isReady = own.isReady;
    if (CanBegin(cup, match, own)) {
        BracketMatch::Open(server, cup, match);
        return S_SUCCESS;
    }
    cup.Save(seat.store());
    server.The<Hall>().Tell(cup, Net::E_CHAMP_CHANGE_READY_STATE{int(seat.account), own.isReady}, seat.account);
    return S_SUCCESS;
});

const Handler resumeMatch([](Session& seat, const Net::R_CHAMP_MATCH_CONTINUE&, Net::A_CHAMP_MATCH_CONTINUE& answer) {
    Cup cup = CupOf(seat);
    const Duel::Room* room = BracketMatch::Of(seat.server, cup, OwnMatch(cup, seat.account));
    if (!room) return E_CHAMP_IS_BLOCK_MATCH;
    TellSeat(seat, *room, answer);
    return S_SUCCESS;
});

// Outside of the room nobody hears that his match begins.
const Handler leaveScene([](Session& seat, const Net::N_CHAMP_SCENE_OUT&) {
    seat.server.The<Hall>().SetReady(seat.account, false);
});

// --- The end ---

const Handler quit([](Session& seat, const Net::R_CHAMP_QUIT&, Net::A_CHAMP_QUIT& answer) {
    Cup cup = CupOf(seat);
    const int seed = cup.Require(seat.account).seed;
    if (cup.state != ChampState::Tournament) return E_CHAMP_QUIT_FAIL_NOT_TOURNAMENT;
    if (!cup.bracket.IsBeaten(seed)) return E_CHAMP_QUIT_FAIL_NOT_TOURNAMENT;
    const int64_t prize = cup.Require(seat.account).prize;
    answer.itemTID = prize ? PrizeOf(cup, cup.bracket.RankOf(seed)).itemTID : 0;
    answer.itemCount = int(prize);
    cup.Dismiss(seat.store(), seat.account);
    seat.server.The<Hall>().Tell(cup, Net::E_CHAMP_QUIT{int(seat.account)});
    return S_SUCCESS;
});

const Handler tellReward([](Session& seat, const Net::R_CHAMP_TOURNAMENT_REWARD&,
                            Net::A_CHAMP_TOURNAMENT_REWARD& answer) {
    Cup cup = CupOf(seat);
    if (cup.state != ChampState::Reward && cup.state != ChampState::End) return E_CHAMP_NOT_TOURNAMENT_STATE;
    static_cast<Net::CHAMP_TOURNAMENT_REWARD&>(answer) = RewardOf(seat, cup);
    cup.Dismiss(seat.store(), seat.account);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Cups
