#include "runtime/socket/OwnAddress.h"

#include <arpa/inet.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <sys/socket.h>

#include <memory>

#include "runtime/socket/Socket.h"

namespace {
std::string TextOf(const in_addr& address) {
    char text[INET_ADDRSTRLEN]{};
    return inet_ntop(AF_INET, &address, text, sizeof text) ? text : "";
}

// Of the card that leads out of here. Nothing is sent for that.
std::string AddressTowardsOthers() {
    constexpr uint16_t anyPort = 9;
    Descriptor line(socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, 0));
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(anyPort);
    inet_pton(AF_INET, "192.0.2.1", &address.sin_addr);  // it is nobody's
    if (!line || connect(line.get(), reinterpret_cast<sockaddr*>(&address), sizeof address)) return {};
    socklen_t size = sizeof address;
    getsockname(line.get(), reinterpret_cast<sockaddr*>(&address), &size);
    return TextOf(address.sin_addr);
}
}  // namespace

std::string OwnAddress() {
    if (std::string address = AddressTowardsOthers(); !address.empty()) return address;
    ifaddrs* found = nullptr;
    if (getifaddrs(&found)) return {};
    const std::unique_ptr<ifaddrs, void (*)(ifaddrs*)> cards(found, freeifaddrs);
    for (const ifaddrs* card = found; card; card = card->ifa_next) {
        const bool isConnected = (card->ifa_flags & IFF_RUNNING) && !(card->ifa_flags & IFF_LOOPBACK);
        if (isConnected && card->ifa_addr && card->ifa_addr->sa_family == AF_INET)
            return TextOf(reinterpret_cast<const sockaddr_in*>(card->ifa_addr)->sin_addr);
    }
    return {};
}
