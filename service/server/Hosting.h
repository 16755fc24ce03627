#pragma once
#include <map>

#include "net/wire/Guid.h"
#include "net/wire/NetworkConstants.h"
#include "runtime/socket/TlsIdentity.h"

namespace Service {
// What lets friends on other machines in. All of it is made once and kept in the data folder, so that the file which
// they were given stays good: hosting.json, which holds the key and is for the host alone.
class Hosting {
public:
    static constexpr const char* invitation = "rexball-friend.json";  // the file for them, in the same folder
    static constexpr const char* downloads = "DOWNLOADS";  // a door; the others are named as their SERVER_TYPE

    // `address` is where they reach this machine.
    Hosting(std::string folder, std::string address);

    int PortOf(const std::string& door) const;  // 0 before it was opened once
    void Keep(const std::string& door, int port);
    void WriteInvitation(int gamePort, const std::string& downloadHost) const;

    const std::string folder, address;
    const Guid client;
    const TlsIdentity identity;

private:
    struct Kept;
    Hosting(std::string folder, std::string address, const Kept& kept);
    void Save() const;

    std::map<std::string, int> ports;
};
}  // namespace Service
