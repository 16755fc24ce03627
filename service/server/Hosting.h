#pragma once
#include <map>

#include "net/wire/Guid.h"
#include "net/wire/NetworkConstants.h"
#include "runtime/socket/Socket.h"
#include "runtime/socket/TlsIdentity.h"

namespace Service {
// What lets friends on other machines in, made once and kept in the data folder, so that the file which they were given
// stays good. hosting.json has the keys and is for the host alone: without it there is a new file for them, and the old
// one lets nobody in any more. host.json has what outlasts that: who the host is, and his ports.
class Hosting {
public:
    static constexpr const char* invitation = "rexball-friend.json";  // the file for them, in the same folder
    static constexpr const char* downloads = "DOWNLOADS";  // a door; the others are named as their SERVER_TYPE

    // `address` is where they reach this machine. Takes the ports of the last time, all of them or none.
    Hosting(std::string folder, std::string address);

    Socket Open(const std::string& door);  // once
    // True when it replaces another one, which is no good any more.
    bool WriteInvitation(int gamePort, const std::string& downloadHost) const;

    const std::string folder, address;
    const Guid client;  // how they introduce themselves
    const TlsIdentity identity;

private:
    struct Keys;
    Hosting(std::string folder, std::string address, const Keys& keys);
    void TakePorts();

    const std::string pass;
    std::string host;  // a friend's game names him by this
    std::map<std::string, int> ports;
    std::map<std::string, Socket> doors;  // not opened yet
};
}  // namespace Service
