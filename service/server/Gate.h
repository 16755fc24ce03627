#pragma once
#include <string>
#include <vector>

namespace Net {
struct LoginResult;
}

namespace Service {
// Who may come in, as whoever runs the service writes it into gate.json and whitelist.json of the data folder. Without
// them everybody may.
struct Gate {
    enum State { Open, Closed, OpenForSome };

    static Gate Read(const std::string& folder);  // throws when a file is there and can't be read

    // Whether that player may log in with that game. The answer tells his game why not, or that there is a newer one.
    bool Admits(const std::string& login, const std::string& gameVersion, Net::LoginResult& answer) const;

    int QAstate = Open;  // the game asks before it connects, and shows QAmsg
    std::string QAmsg;
    std::string maintenance;                   // while there is a text, only the white list gets in
    std::string oldestVersion, latestVersion;  // that is let in; that is recommended
    std::vector<std::string> whitelist;        // logins
};
}  // namespace Service
