#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "platform/sdk/TPConstants.h"
#include "runtime/base/Dates.h"

// What the platform keeps on this machine: who plays here, how they sign in, and what they agreed to. It holds secrets,
// so its file is for its owner only.
struct PlatformRecord {
    // One way to sign in.
    struct Login {
        int provider = 0;  // as TPUser counts them
        std::string id, email;
        bool operator==(const Login&) const = default;
    };
    // Somebody with a game of their own.
    struct Player {
        std::string platformUID, accessToken;
        std::vector<Login> logins;
        std::string blockReason, blockStartDate, blockEndDate;  // with a reason they aren't let in
        std::set<std::string> achievements;
        std::map<std::string, int64_t> scores;  // their best, by the name of the board

        const Login* LoginOf(int provider) const;
    };

    std::vector<Player> players;
    std::string signedIn;   // the player's platformUID; empty when nobody is
    int provider = 0;       // how they signed in
    std::string agreement;  // the line of consent; empty until somebody agreed
    bool isAgreedPush = false, isAgreedNightPush = false;

    std::optional<DateTime> copiedAt;  // UTC; when it was read from its copy, because the file was damaged or gone

    static PlatformRecord Load();  // a damaged file is kept aside
    void Save() const;             // throws when the disk won't take it

    Player* Find(const std::string& platformUID);
    Player* Owner(const Login& login);  // "mira" is "Mira", unless both have a game of their own
    Player& Add(Login login);           // a new player, with a secret of their own

    static int ProviderOf(EPlatformType type);  // 0 for what this machine can't do
};
