#pragma once
#include <string>
#include <vector>

#include "cards/PlayerPosition.h"
#include "foundation/Singleton.h"
#include "runtime/object/Shared.h"

struct PlayerData;

// Finds designs of cards for the market. What it knows of them is made by the first search after the tables were
// loaded.
class PlayerSearch : public Singleton<PlayerSearch> {
public:
    // A 0 and an empty name let everything pass. Without positions nothing does.
    struct Filter {
        std::string name;  // a part is enough; capitals and accents don't matter
        int year = 0;
        int team = 0;
        int kind = 0;
        std::vector<PlayerPosition> lstPosition;
    };

    // Appends what it finds. False while there is nothing in `res`.
    static bool Action(const Filter& filter, std::vector<int>& res);
    static void Cleanup() { Inst().lstPlayer.clear(); }

private:
    struct PlayerInfo {
        Row<PlayerData> player;
        std::string name;  // as it is compared
    };
    void Setting();  // does nothing while the table is the same

    std::vector<PlayerInfo> lstPlayer;
};
