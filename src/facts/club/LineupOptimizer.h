#pragma once
#include "cards/PlayerBaseList.h"

// A card and where it is to play.
struct OptimizerData {
    int cardUID() const { return playerBase ? playerBase->cardUID : 0; }

    Shared<PlayerBase> playerBase;  // none for the pitcher's turn at bat
    PlayerPosition position = PlayerPosition::Max;
    int lineupIndex = 0;
};

// Proposes the best lineup that some cards make, by what each card is itself: what team and staff add doesn't count.
// It changes no card.
class LineupOptimizer {
public:
    using Lineup = std::vector<OptimizerData>;

    // The batting order, the bench, then the pitchers; and those of the farm who can stay there. False with too few
    // batters. Missing pitchers leave their slots out.
    static bool AllOptimize(Lineup& opLineup, std::vector<int>& opStorage, const PlayerList& lstAllCard,
                            const PlayerList& lstStorage, bool isWithDH);
    // Whether that would change the present lineup.
    static bool CheckingOptimize(const Lineup& lstRes, const PlayerList& lstSrc);
    // The present lineup with a new card in the place of another. The next game is that slot's of the rotation: a
    // better starter has his turn before the others, who wait a game longer for theirs, up to him who leaves.
    static Lineup PutIn(const Shared<PlayerBase>& card, const Shared<PlayerBase>& rival, const PlayerList& present,
                        int nextSlot);

private:
    LineupOptimizer(const PlayerList& cards, bool ofPitchers);

    bool BatterOptimize(Lineup& lineup, bool isWithDH);
    bool MainBatterOptimize(Lineup& lineup, bool isWithDH);
    static void BatterOrderOptimize(Lineup& nine);
    bool SubBatterOptimize(Lineup& lineup, bool isWithDH);
    void PitcherOptimize(Lineup& lineup);
    static std::vector<int> SecondOptimize(const Lineup& lineup, const PlayerList& storage);

    void Fill(Lineup open, Lineup& lineup);
    Shared<PlayerBase> TakeBest(bool (*fits)(const PlayerBase&, PlayerPosition), PlayerPosition position);

    PlayerList pool;  // the best first; a person who is placed leaves it with all his cards
};
