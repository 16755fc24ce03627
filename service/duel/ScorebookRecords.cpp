// What players are credited with, and who plays where.
#include <algorithm>

#include "service/duel/Scorebook.h"

namespace Service::Duel {
namespace {
using Situation = Match::GameSituationType;
using Net::MATCH_PLACES;
constexpr int rotation = 5;

bool IsInReserve(const MATCH_PLACES& places) {
    auto waits = [](int slot, int firsts) { return slot != MATCH_PLACES::none && slot >= firsts; };
    return waits(places.batterSlot, battingOrder) || waits(places.pitcherSlot, rotation);
}

// He comes from the reserve.
void TakeOver(Scorebook::Player& leaves, Scorebook::Player& comes, bool isPitching) {
    std::swap(leaves.places.batterSlot, comes.places.batterSlot);
    std::swap(leaves.places.pitcherSlot, comes.places.pitcherSlot);
    if (isPitching) {
        comes.pitcherOrder = leaves.pitcherOrder + 1;
        comes.pitching[+Pitching::Game] = 1;
    } else {
        comes.batterOrder = leaves.batterOrder + 1;
        comes.batting[+Batting::Game] = 1;
    }
}

template <class Type>
int Sum(const Scorebook::Team& team, std::array<int16_t, 18> Scorebook::Player::*record, Type type) {
    int sum = 0;
    for (auto& [card, player] : team.players) sum += (player.*record)[size_t(type)];
    return sum;
}

// A game may never let a match end, or tell any number of errors.
uint8_t Told(int16_t count) { return uint8_t(std::clamp<int>(count, 0, UINT8_MAX)); }

void Append(std::vector<Net::MATCH_PLAYER_RECORD>& list, int card, const std::array<int16_t, 18>& record) {
    for (size_t type = 0; type < record.size(); ++type)
        if (record[type]) list.push_back({card, uint8_t(type), Told(record[type])});
}
}  // namespace

int Scorebook::CountOf(Side side, Batting type) const { return Sum(teams[side], &Player::batting, type); }
int Scorebook::CountOf(Side side, Pitching type) const { return Sum(teams[side], &Player::pitching, type); }

std::vector<Net::Numbered<Net::MATCH_SITUATION>> Scorebook::Write(const std::vector<Net::MATCH_SITUATION>& told) {
    misplayed.clear();  // those errors are among what is told
    std::vector<Net::Numbered<Net::MATCH_SITUATION>> news;
    for (auto& situation : told) {
        const bool isKnown =
            teams[away].players.contains(situation.cardTID) || teams[home].players.contains(situation.cardTID);
        if (!isKnown || situation.situation >= +Situation::Max || situations.size() >= UINT8_MAX) continue;
        Book(situation);
        news.push_back(situations.emplace_back(int32_t(situations.size() + 1), situation));
    }
    return news;
}

// The game in the field tells what became of a turn only as it ends. If the match is broken off before, what was seen
// stands: an out is never kept without its strikeout.
void Scorebook::WriteWhatWasSeen() {
    std::vector<Net::MATCH_SITUATION> seen;
    auto add = [&](int cardTID, Situation what, int value) {
        seen.push_back({.cardTID = cardTID,
                        .inning = uint8_t(standing.inning),
                        .inningType = uint8_t(standing.isBottom),
                        .situation = uint8_t(+what),
                        .extraValue = uint8_t(value)});
    };
    for (int fielder : misplayed) add(fielder, Situation::E, 1);
    if (!isTurnAtBatBooked && isTurnAtBatOver()) add(lastBatter, SeenEnding(), RunsOfPlay());
    Write(seen);
}

Situation Scorebook::SeenEnding() const {
    switch (result) {
        case HitResult::StrikeOut:
        case HitResult::NotOut:
        case HitResult::BuntOut: return Situation::SO;
        case HitResult::Balls: return Situation::BB;
        case HitResult::HitByPitch: return Situation::HBP;
        case HitResult::Homerun: return Situation::HR;
        case HitResult::GroundDouble: return Situation::HIT_2B;
        case HitResult::FlyOut: return RunsOfPlay() ? Situation::SF : Situation::AO;
        default: break;
    }
    const bool isAnotherForced = std::ranges::any_of(
        std::array{1u, 2u, 3u}, [&](size_t runner) { return play[runner].isOut && IsForced(runner); });
    if (play[0].base && !isAnotherForced) {
        const int hit = std::min(play[0].base, hitEndsAt);
        return hit ? Situation(+Situation::HIT + hit - 1) : Situation::ROE;
    }
    if (isSacrifice()) return Situation::SAC;
    return standing.outCount - outsBefore > 1 ? Situation::GDP : Situation::GO;
}

// He is out on a bunt that has brought somebody on.
bool Scorebook::isSacrifice() const {
    const bool isOnlyHeOut = play[0].isOut && standing.outCount == outsBefore + 1 && !isHalfOver();
    return isBunt && isOnlyHeOut && std::ranges::any_of(std::array{1u, 2u, 3u}, [&](size_t runner) {
               return play[runner].isThere() && play[runner].base > int(runner);
           });
}

void Scorebook::Book(const Net::MATCH_SITUATION& situation) {
    auto count = [&](Side side, std::array<int16_t, 18> Player::*record, auto type, int times = 1) {
        auto player = teams[side].players.find(situation.cardTID);
        if (player == teams[side].players.end()) return;
        auto& counter = (player->second.*record)[size_t(type)];
        counter = int16_t(std::min(counter + times, INT16_MAX));  // a game may tell any number
    };
    switch (Situation(situation.situation)) {
        case Situation::HIT: return BookTurnAtBat({Batting::Hit1}, {Pitching::PHit});
        case Situation::HIT_2B: return BookTurnAtBat({Batting::Hit2}, {Pitching::PHit});
        case Situation::HIT_3B: return BookTurnAtBat({Batting::Hit3}, {Pitching::PHit});
        case Situation::HR: return BookTurnAtBat({Batting::Homerun}, {Pitching::PHit, Pitching::PHomerun});
        case Situation::BB: return BookTurnAtBat({Batting::Balls}, {Pitching::Balls});
        case Situation::HBP: return BookTurnAtBat({Batting::BallD}, {Pitching::BallD});
        case Situation::SF:
        case Situation::SAC: return BookTurnAtBat({Batting::SacrificeHit}, {Pitching::SacrificeHit});
        case Situation::SO: return BookTurnAtBat({Batting::StrikeOut}, {Pitching::PStrikeOut});
        case Situation::GO:
        case Situation::AO:
        case Situation::GDP:
        case Situation::TP: return BookTurnAtBat({}, {});
        case Situation::ROE: BookTurnAtBat({}, {}); return ForgiveRun();
        case Situation::SB: count(batting(), &Player::batting, Batting::StealSuccess); [[fallthrough]];
        case Situation::CS: return count(batting(), &Player::batting, Batting::StealTry);
        case Situation::E:
            if (situation.cardTID == teams[fielding()].pitcher())
                return count(fielding(), &Player::pitching, Pitching::PError, situation.extraValue);
            return count(fielding(), &Player::batting, Batting::BError, situation.extraValue);
        default: return;
    }
}

// Once a turn, whatever else is told of it.
void Scorebook::BookTurnAtBat(std::initializer_list<Batting> his, std::initializer_list<Pitching> pitchers) {
    if (isTurnAtBatBooked) return;
    isTurnAtBatBooked = true;
    if (!lastBatter) return;
    auto& batter = teams[batting()].players[lastBatter].batting;
    auto& pitcher = teams[fielding()].players[play[0].pitcherTID].pitching;
    ++batter[+Batting::Bat], ++pitcher[+Pitching::OpponentBat];
    for (Batting type : his) ++batter[size_t(type)];
    for (Pitching type : pitchers) ++pitcher[size_t(type)];
}

// The run of who is on base by an error isn't earned, nor if he has come home already.
void Scorebook::ForgiveRun() {
    Runner& batter = play[0];
    if (batter.pitcherTID <= 0) return;
    if (isPlayOver && hasScored(batter)) --teams[fielding()].players[batter.pitcherTID].pitching[+Pitching::ER];
    batter.pitcherTID = -batter.pitcherTID;
}

bool Scorebook::Team::Change(const Net::MATCH_CHANGE& change) {
    const auto out = players.find(change.outCardTID), in = players.find(change.inCardTID);
    if (out == players.end() || in == players.end() || out == in) return false;
    Player &leaves = out->second, &comes = in->second;
    const bool isPitching = leaves.places.pitcherSlot == starter;
    if (!isPitching && leaves.places.batterSlot >= battingOrder) return false;
    if (IsInReserve(comes.places)) {
        if (comes.batterOrder || comes.pitcherOrder) return false;  // who has left doesn't come back
        TakeOver(leaves, comes, isPitching);
        if (isPitching) pitchCount = 0;
    } else if (isPitching || comes.places.batterSlot >= battingOrder) {  // only two of the order trade positions
        return false;
    }
    std::swap(leaves.places.batterPosition, comes.places.batterPosition);
    changes.push_back({int32_t(changes.size() + 1), change});
    return true;
}

bool Scorebook::Change(Side side, const std::vector<Net::MATCH_CHANGE>& wanted) {
    // Two may trade their positions again and again, but the result has to tell of each time.
    if (teams[side].changes.size() + wanted.size() > UINT8_MAX) return false;
    Team changed = teams[side];
    auto newBases = bases;
    for (auto& change : wanted) {
        if (!changed.Change(change)) return false;
        const bool hasLeft = IsInReserve(changed.players.at(change.outCardTID).places);
        for (Runner& runner : newBases)
            if (hasLeft && side == batting() && runner.cardTID == change.outCardTID) runner.cardTID = change.inCardTID;
    }
    const bool isNewPitcher = changed.pitcher() != teams[side].pitcher();
    teams[side] = std::move(changed);
    bases = newBases;
    if (isNewPitcher) {
        auto game = ReadPitchers();
        Match::PitcherDecisionRules::ChangePitcher(decisions, game, side == home);
        WriteHolds(game);
    }
    return true;
}

Net::MATCH_RECORDS Scorebook::Records() const {
    Net::MATCH_RECORDS records;
    for (Side side : {away, home})
        for (auto& [card, player] : teams[side].players) {
            Append(records.batters[side], card, player.batting);
            Append(records.pitchers[side], card, player.pitching);
        }
    return records;
}

std::vector<Net::MATCH_RECORD> Scorebook::RecordsOf(Side side, bool isPitcher) const {
    std::vector<Net::MATCH_RECORD> records;
    for (auto& [card, player] : teams[side].players)
        if (auto& record = isPitcher ? player.pitching : player.batting; std::ranges::any_of(record, std::identity()))
            std::ranges::transform(record, records.emplace_back(card).values.begin(), Told);
    return records;
}

Net::E_MATCH_GAME_RESULT Scorebook::Result() const {
    Net::E_MATCH_GAME_RESULT told;
    told.inningType = standing.isBottom;
    told.inning = uint8_t(standing.inning);
    told.scores.assign(scores.begin(), scores.end());
    for (Side side : {away, home}) {
        for (auto& [card, player] : teams[side].players) told.players[side].push_back({card, 0, player.begins});
        told.changes[side] = teams[side].changes;
    }
    told.records = Records();
    told.decisions = Decisions();
    told.situations = situations;
    return told;
}
}  // namespace Service::Duel
