#pragma once
#include <array>
#include <optional>

#include "match/data/Player.h"
#include "match/replay/Clip.h"

// How the match stood before its replay took the field, and how it stands again afterwards.
class ReplayKeepData {
public:
    void Save(const Match::GameManager& game);
    void Setting(Match::GameManager& game);  // once; nothing when nothing was saved
    const Replay::Common& common() const { return kept->common; }
    bool isSaved() const { return kept.has_value(); }

private:
    // Who plays where, and how tired everybody is. A replay begins with the lineups of the first pitch, and sends men
    // who have been taken out back to their places.
    struct Lineup {
        explicit Lineup(const Match::Team& team);
        void Setting(Match::Team& team) const;

        struct Player {
            Match::LineupData lineupData;
            int pitchCount;
            float useStaminaInGame, useStamina, fatigue;
        };
        std::vector<Player> players;
        int curBattingOrder;
        std::array<Match::Player*, +PlayerPosition::RF + 1> defender;
        std::array<Match::Player*, Match::batterCount> batters;
        std::array<Match::Player*, Match::pitcherCount> pitchers;
    };
    struct Kept {
        Replay::Common common;
        Replay::Record record_A, record_H;
        Lineup away, home;
    };
    std::optional<Kept> kept;
};
