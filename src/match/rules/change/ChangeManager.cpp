#include "match/rules/change/ChangeManager.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/presentation/PlayerManager.h"

namespace Match {
namespace {
PlayerChangeData* FindOnSheet(std::vector<PlayerChangeData>& lines, int cardTID) {
    auto found = std::ranges::find_if(lines, [&](auto& line) { return line.isValid() && line.cardTID() == cardTID; });
    return found == lines.end() ? nullptr : &*found;
}

std::vector<PlayerChangeData> SheetLines(const std::vector<Player*>& players) {
    return std::vector<PlayerChangeData>(players.begin(), players.end());
}

// Undoes the ring of moves that brings a card to a place, exchange by exchange, and lists them in the order in which
// they can be made. Gives the place where the man who stood there is wanted; none for a ring that doesn't close.
std::optional<size_t> FindChangedPlayers(std::vector<ChangeData>& changes, const std::vector<int>& wanted,
                                         std::vector<int>& real, size_t place, int cardTID) {
    const auto goesTo = size_t(std::ranges::find(wanted, real[place]) - wanted.begin());
    if (goesTo >= real.size()) return {};
    int incoming = cardTID;
    if (real[goesTo] != cardTID) {
        auto next = FindChangedPlayers(changes, wanted, real, goesTo, cardTID);
        if (!next) return {};
        incoming = real[*next];
    }
    changes.insert(changes.begin(), {incoming, real[place]});
    std::swap(real[goesTo], real[place]);
    return goesTo;
}
}  // namespace

std::vector<Player*> ChangeManager::GetChangeableSubBatters(const Team& team) {
    std::vector<Player*> bench;
    for (Player* batter : team.batters)
        if (batter && batter->isChangeable() && batter->batterPos() == PlayerPosition::Max) bench.push_back(batter);
    return bench;
}

std::vector<Player*> ChangeManager::GetChangeableSubPitchers(const Team& team, bool isAllStar) {
    std::vector<Player*> bullpen;
    for (Player* pitcher : team.pitchers) {
        if (!pitcher || !pitcher->isChangeable()) continue;
        if (isAllStar || pitcher->pitcherPos() == PlayerPosition::RP || pitcher->pitcherPos() == PlayerPosition::CP)
            bullpen.push_back(pitcher);
    }
    return bullpen;
}

Player* ChangeManager::RealPlayer(size_t line) const {
    return gameMgr.playerMgr->GetPlayer(isAttack ? offenseRoles[line] : fielderRoles[line]);
}

void ChangeManager::Start(bool attack) {
    Clear();
    isStart = true;
    isAttack = attack;
    for (size_t line = 0; line < (attack ? std::size(offenseRoles) : std::size(fielderRoles)); ++line)
        mainPlayers.emplace_back(RealPlayer(line));
    const Team& team = attack ? gameMgr.attackTeam() : gameMgr.defenseTeam();
    subBatters = SheetLines(GetChangeableSubBatters(team));
    if (!attack) subPitchers = SheetLines(GetChangeableSubPitchers(team, gameMgr.gameInfo->isAllStar));
}

void ChangeManager::Clear() {
    mainPlayers.clear();
    subPitchers.clear();
    subBatters.clear();
    changeIDs.clear();
    isStart = false;
}

bool ChangeManager::Change(int inCardTID, int outCardTID) {
    PlayerChangeData* out = FindOnSheet(mainPlayers, outCardTID);
    if (!out) return false;
    if (PlayerChangeData* in = FindOnSheet(mainPlayers, inCardTID)) {
        if (isAttack || out->lineupData.IsPitcherPosition() || in->lineupData.IsPitcherPosition()) return false;
        PlayerChangeData::PositionChange(*in, *out);
        return true;
    }
    PlayerChangeData* in = FindOnSheet(subPitchers, inCardTID);
    if (!in) in = FindOnSheet(subBatters, inCardTID);
    if (!in) return false;
    if (!std::erase(changeIDs, outCardTID)) changeIDs.push_back(outCardTID);
    changeIDs.push_back(inCardTID);
    PlayerChangeData::PlayerChange(*in, *out);
    return true;
}

bool ChangeManager::IsChangedPlayer(int cardTID) const { return std::ranges::count(changeIDs, cardTID) > 0; }

bool ChangeManager::IsChanged() const {
    for (size_t line = 0; line < mainPlayers.size(); ++line)
        if (Player* real = RealPlayer(line); real && mainPlayers[line].IsChanged(real->lineupData)) return true;
    return false;
}

std::vector<ChangeData> ChangeManager::ChangeComplete() const {
    if (!isStart) return {};
    return isAttack ? AttackChanges() : DefenseChanges();
}

std::vector<ChangeData> ChangeManager::AttackChanges() const {
    std::vector<ChangeData> changes;
    for (size_t line = 0; line < mainPlayers.size(); ++line) {
        const Player *wanted = mainPlayers[line].player, *real = RealPlayer(line);
        if (wanted && wanted != real) changes.push_back({wanted->cardTID(), real ? real->cardTID() : 0});
    }
    return changes;
}

std::vector<ChangeData> ChangeManager::DefenseChanges() const {
    std::vector<int> wanted, real;  // the cards in the field, the pitcher first, and then on the bench
    for (size_t line = 0; line < mainPlayers.size(); ++line) {
        wanted.push_back(mainPlayers[line].cardTID());
        real.push_back(RealPlayer(line)->cardTID());
    }
    for (auto& line : subBatters) wanted.push_back(line.cardTID());
    for (Player* batter : GetChangeableSubBatters(gameMgr.defenseTeam())) real.push_back(batter->cardTID());
    const ChangeData onTheMound{wanted[0], real[0]};

    std::vector<ChangeData> changes;
    for (size_t place = 1; place < std::min(wanted.size(), real.size()); ++place)
        if (wanted[place] != real[place]) FindChangedPlayers(changes, wanted, real, place, wanted[place]);
    if (onTheMound.inCardTID != onTheMound.outCardTID) changes.insert(changes.begin(), onTheMound);
    return changes;
}
}  // namespace Match
