#pragma once
#include <optional>

#include "facts/championship/tables/ChampionshipOptionTables.h"
#include "service/championship/Bracket.h"
#include "service/championship/Team.h"

namespace Service::Cups {
using ::Championship::ChampState;

struct Member {
    int64_t account = 0, joined = 0;  // Unix time, as all times here
    int seed = 0;                     // in the bracket; 0 is out of it
    bool isReady = false;             // for his match of this round
    bool isGone = false;              // he is beaten and has left, or knows what came of it: he may join another
    int64_t prize = 0;                // that he was paid
    // Of an official championship
    int wins = 0, losses = 0;  // in its tryouts
    bool isPlaying = false;    // one of them
    bool isTold = false;       // whether he goes on
};

// One championship as the store has it. It is loaded whole, changed and saved, in one transaction.
struct Cup {
    static std::optional<Cup> Find(Store& store, int id);
    static std::optional<Cup> Of(Store& store, int64_t account);    // that he takes part in
    static std::optional<int> IdOf(Store& store, int64_t account);  // the same, without loading it
    static std::vector<int> Due(Store& store, int64_t now);         // whose time is over, in order
    // They go by the time that passes: when the clock was moved, their times move as far. Answers how far.
    static int64_t FollowClock(Store& store);
    static void Postpone(Store& store, int id, int64_t deadline);
    static std::vector<int> Recruiting(Store& store);
    static std::vector<int> Watched(Store& store, ChampState state);  // with a person in it

    void Create(Store& store);  // gives it its id
    void Save(Store& store) const;
    void Delete(Store& store);

    Team Build(Session& player, int teamTID, const Team::Wish& lineup) const;  // refused for what isn't allowed there
    void Join(Store& store, int64_t account, int64_t when, const Team& team);  // refused for who is in one already
    void Leave(Store& store, int64_t account);                                 // as if he had never joined
    void Dismiss(Store& store, int64_t account);  // he may join another; with the last one goes what is over
    Team TeamOf(Store& store, int64_t account) const;
    void Keep(Store& store, int64_t account, const Team& team) const;

    Member* MemberOf(int64_t account);
    const Member* MemberOf(int64_t account) const { return const_cast<Cup*>(this)->MemberOf(account); }
    Member* WithSeed(int seed);  // none for a bye
    Member& Require(int64_t account);
    int people() const;                                  // the others are invented
    bool IsAmongNeighbours(const Pairing& match) const;  // nobody waits for it
    bool isFull() const { return int(members.size()) >= size()->entryMax; }
    bool isOpen(int64_t now) const;  // to new members: not in the last minute either

    // What it is like. A room was only made with options that there are.
    Row<ChampionshipInningOptionData> length() const { return ChampionshipInningOptionTBL::GetData(inningTID); }
    Row<ChampionshipEntryOptionData> size() const { return ChampionshipEntryOptionTBL::GetData(entryTID); }
    Row<ChampionshipCostOptionData> fee() const { return ChampionshipCostOptionTBL::GetData(costTID); }
    Row<ChampionshipPlayerTypeOptionData> teams() const {
        return ChampionshipPlayerTypeOptionTBL::GetData(playerTypeTID);
    }
    Row<ChampionshipLineupConditionData> limit() const;  // for clubs in an official one
    int64_t DateOf(int aRound) const;                    // when it begins, or has begun

    int id = 0, officialID = 0;  // of an official one they are the same
    int64_t tryoutStart = 0;     // which comes before its bracket
    int week = 0;                // of the one that there is each week (GrandCup.h)
    std::string name;
    int pin = 0;  // 0 lets everybody in
    int64_t host = 0;
    int inningTID = 0, entryTID = 0, costTID = 0, playerTypeTID = 0;
    ChampState state = ChampState::Wait;
    int64_t deadline = 0;  // of the state, or of the round
    int round = 0;
    std::vector<int64_t> began;  // each round so far
    Bracket bracket;
    std::vector<Member> members;  // the first one first
};

// Minutes in the tables.
constexpr int64_t secondsOfAMinute = 60;
constexpr int tryoutSeconds = 20 * 60, tryoutResultSeconds = 2 * 60;
int64_t SecondsToStart();  // the last stretch, in which nobody comes or goes
}  // namespace Service::Cups
