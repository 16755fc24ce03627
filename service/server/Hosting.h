#pragma once
#include <map>

#include "net/wire/Guid.h"
#include "net/wire/NetworkConstants.h"
#include "runtime/socket/Socket.h"
#include "runtime/socket/TlsIdentity.h"

namespace Service {
// What lets friends on other machines in, made once and kept in the data folder, so that the file which they were given
// stays good. Without hosting.json there is a new file for them, and the old one lets nobody in any more. host.json
// outlasts that: who the host is, the certificate that proves it to his friends' games, and his ports. Both are for him
// alone: who has them is that host.
class Hosting {
public:
    static constexpr const char* invitation = "rexball-friend.json";  // the file for them, in the same folder
    static constexpr const char* downloads = "DOWNLOADS";  // a door; the others are named as their SERVER_TYPE

    // `address` is where they reach this machine. Takes the ports of the last time, all of them or none. Throws when
    // one is taken, or when that address is a name that can't be looked up now.
    Hosting(std::string folder, std::string address);

    Socket Open(const std::string& door);  // once
    // True when it replaces another one, which is no good any more.
    bool WriteInvitation(int gamePort, const std::string& downloadHost) const;

    const std::string folder, address;
    const Guid client;  // how they introduce themselves
    const TlsIdentity identity;

private:
    using Ports = std::map<std::string, int>;
    struct Keys;
    Hosting(std::string folder, std::string address, Keys keys);
    void TakePorts(Ports& ports);

    const std::string pass, host;         // a friend's game names him by that
    std::map<std::string, Socket> doors;  // not opened yet
};
}  // namespace Service
