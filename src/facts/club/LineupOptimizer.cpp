#include "facts/club/LineupOptimizer.h"

#include "facts/club/LineupRules.h"

namespace {
constexpr Bit32Flag statFlag = Bit32Flag::Of({CardStatus::Table, +MyClub::PlayerStatus::Training,
                                              +MyClub::PlayerStatus::Attribute, +MyClub::PlayerStatus::Enhance});

// The higher, the sooner a card is picked.
std::array<int, 5> RankOf(const PlayerBase& card) {
    using enum PlayerStat;
    if (card.isPitcher())
        return {card.playerStatus.GetPitcherOverall(statFlag), card.GetStat(P_Control, statFlag), card.cardUID};
    return {card.playerStatus.GetBatterOverall(statFlag), card.GetStat(B_Contact, statFlag),
            card.GetStat(B_Power, statFlag), card.GetStat(R_Sense, statFlag), card.cardUID};
}

bool FilterByPosition(const PlayerBase& card, PlayerPosition position) { return card.IsMainPos(position); }
bool FilterByAvailablePosition(const PlayerBase& card, PlayerPosition position) {
    return card.GetPositionStat(position) > 0;
}
bool AnyCard(const PlayerBase&, PlayerPosition) { return true; }

// What a place in the batting order asks for.
struct BattingPick {
    int lineupIndex;
    int contact, power, speed;  // weights

    int Worth(const OptimizerData& entry) const {
        if (!entry.playerBase) return -1;
        auto stat = [&](PlayerStat type) { return entry.playerBase->GetStat(type, statFlag); };
        return contact * stat(PlayerStat::B_Contact) + power * stat(PlayerStat::B_Power) +
               speed * stat(PlayerStat::R_Sense);
    }
};
// The heart of the order picks first, then those who lead off.
constexpr BattingPick battingPicks[] = {{3, 1, 2, 0}, {2, 2, 1, 0}, {4, 1, 2, 0}, {0, 1, 0, 2}, {1, 1, 0, 2},
                                        {5, 0, 1, 0}, {6, 2, 1, 0}, {7, 2, 1, 0}, {8, 2, 1, 0}};

// The man who sets up the closer is picked before the long relievers.
constexpr int pitcherPicks[] = {0, 1, 2, 3, 4, 5, 6, 9, 7, 8, 10};

// The starters as they follow each other from that slot on.
std::vector<OptimizerData*> TurnsFrom(int nextSlot, LineupOptimizer::Lineup& lineup) {
    std::vector<OptimizerData*> turns;
    for (int turn = 0; turn < LineupRules::rotation; ++turn)
        for (auto& entry : lineup)
            if (entry.position == PlayerPosition::SP && entry.lineupIndex == (nextSlot + turn) % LineupRules::rotation)
                turns.push_back(&entry);
    return turns;
}
}  // namespace

bool LineupOptimizer::AllOptimize(Lineup& opLineup, std::vector<int>& opStorage, const PlayerList& lstAllCard,
                                  const PlayerList& lstStorage, bool isWithDH) {
    opLineup.clear();
    opStorage.clear();
    if (!LineupOptimizer(lstAllCard, false).BatterOptimize(opLineup, isWithDH)) return false;
    LineupOptimizer(lstAllCard, true).PitcherOptimize(opLineup);
    opStorage = SecondOptimize(opLineup, lstStorage);
    return true;
}

bool LineupOptimizer::CheckingOptimize(const Lineup& lstRes, const PlayerList& lstSrc) {
    return std::ranges::any_of(lstSrc, [&](auto& card) {
        return std::ranges::none_of(lstRes, [&](auto& entry) {
            return entry.cardUID() == card->cardUID && entry.position == card->position() &&
                   entry.lineupIndex == card->slotIndex();
        });
    });
}

LineupOptimizer::Lineup LineupOptimizer::PutIn(const Shared<PlayerBase>& card, const Shared<PlayerBase>& rival,
                                               const PlayerList& present, int nextSlot) {
    Lineup lineup;
    for (auto& own : present) lineup.push_back({own == rival ? card : own, own->position(), own->slotIndex()});
    const auto turns = TurnsFrom(nextSlot, lineup);
    const auto his = std::ranges::find(turns, card, &OptimizerData::playerBase);
    if (his == turns.end()) return lineup;
    const auto isWeaker = [&](auto* entry) { return RankOf(*entry->playerBase) < RankOf(*card); };
    for (auto turn = std::find_if(turns.begin(), his, isWeaker); turn != his; ++turn)
        std::swap((*turn)->playerBase, (*his)->playerBase);
    return lineup;
}

LineupOptimizer::LineupOptimizer(const PlayerList& cards, bool ofPitchers) {
    std::vector<std::pair<std::array<int, 5>, Shared<PlayerBase>>> ranked;
    for (auto& card : cards)
        if (card && card->isPitcher() == ofPitchers) ranked.emplace_back(RankOf(*card), card);
    std::ranges::sort(ranked, [](auto& a, auto& b) { return a.first > b.first; });
    for (auto& [rank, card] : ranked) pool.push_back(card);
}

bool LineupOptimizer::BatterOptimize(Lineup& lineup, bool isWithDH) {
    if (!MainBatterOptimize(lineup, isWithDH)) return false;
    BatterOrderOptimize(lineup);
    return SubBatterOptimize(lineup, isWithDH);
}

bool LineupOptimizer::MainBatterOptimize(Lineup& lineup, bool isWithDH) {
    Lineup field;
    for (int position = +PlayerPosition::C; position <= +PlayerPosition::RF; ++position)
        field.push_back({.position = PlayerPosition(position)});
    Fill(field, lineup);
    if (!isWithDH)
        lineup.push_back({.position = PlayerPosition::DH});
    else if (auto hitter = TakeBest(AnyCard, PlayerPosition::DH))
        lineup.push_back({hitter, PlayerPosition::DH});
    return lineup.size() == LineupRules::starters;
}

void LineupOptimizer::BatterOrderOptimize(Lineup& nine) {
    Lineup order(nine.size());
    for (auto& pick : battingPicks) {
        auto best = std::ranges::max_element(nine, {}, [&](auto& entry) { return pick.Worth(entry); });
        order[size_t(pick.lineupIndex)] = {best->playerBase, best->position, pick.lineupIndex};
        nine.erase(best);
    }
    nine = std::move(order);
}

// Without a designated hitter, he who would have been it sits on the bench.
bool LineupOptimizer::SubBatterOptimize(Lineup& lineup, bool isWithDH) {
    for (int slot = LineupRules::starters; slot < LineupRules::batters + !isWithDH; ++slot) {
        auto card = TakeBest(AnyCard, PlayerPosition::Max);
        if (!card) return false;
        lineup.push_back({card, PlayerPosition::Max, slot});
    }
    return true;
}

void LineupOptimizer::PitcherOptimize(Lineup& lineup) {
    Lineup staff;
    for (int slot : pitcherPicks) staff.push_back({.position = LineupRules::RoleOf(slot), .lineupIndex = slot});
    Fill(staff, lineup);
}

std::vector<int> LineupOptimizer::SecondOptimize(const Lineup& lineup, const PlayerList& storage) {
    std::vector<int> staying;
    for (auto& card : storage) {
        auto isHe = [&](auto& entry) { return entry.playerBase && entry.playerBase->playerTID() == card->playerTID(); };
        if (std::ranges::none_of(lineup, isHe)) staying.push_back(card->cardUID);
    }
    return staying;
}

// Places go to those who are at home there, then to those who can play there, then to anybody.
void LineupOptimizer::Fill(Lineup open, Lineup& lineup) {
    for (auto fits : {FilterByPosition, FilterByAvailablePosition, AnyCard})
        for (auto& place : open) {
            if (place.playerBase) continue;
            place.playerBase = TakeBest(fits, place.position);
            if (place.playerBase) lineup.push_back(place);
        }
}

Shared<PlayerBase> LineupOptimizer::TakeBest(bool (*fits)(const PlayerBase&, PlayerPosition), PlayerPosition position) {
    auto found = std::ranges::find_if(pool, [&](auto& card) { return fits(*card, position); });
    if (found == pool.end()) return {};
    auto best = *found;
    std::erase_if(pool, [&](auto& card) { return card->playerTID() == best->playerTID(); });
    return best;
}
