#include "service/server/Hosting.h"

#include <nlohmann/json.hpp>

#include "foundation/config/ServerConfig.h"
#include "runtime/base/Files.h"

namespace Service {
struct Hosting::Kept {
    std::string client = Guid::Random().ToString(), certificate, key;
    std::map<std::string, int> ports;

    NLOHMANN_DEFINE_TYPE_INTRUSIVE_WITH_DEFAULT(Kept, client, certificate, key, ports)

    static Kept Read(const std::string& folder) {
        if (auto text = Files::Read(folder + "/hosting.json")) return nlohmann::json::parse(*text);
        Kept kept;
        const TlsIdentity made = TlsIdentity::Make();
        kept.certificate = made.certificate, kept.key = made.key;
        return kept;
    }
};

Hosting::Hosting(std::string folder, std::string address) : Hosting(folder, std::move(address), Kept::Read(folder)) {}

Hosting::Hosting(std::string folder, std::string address, const Kept& kept)
    : folder(std::move(folder)),
      address(std::move(address)),
      client(Guid::Parse(kept.client).value()),
      identity(kept.certificate, kept.key),
      ports(kept.ports) {
    Save();
}

int Hosting::PortOf(const std::string& door) const {
    auto port = ports.find(door);
    return port == ports.end() ? 0 : port->second;
}

void Hosting::Keep(const std::string& door, int port) {
    ports[door] = port;
    Save();
}

void Hosting::Save() const {
    Kept kept{client.ToString(), identity.certificate, identity.key, ports};
    Files::Write(folder + "/hosting.json", nlohmann::json(kept).dump(4) + "\n");
}

void Hosting::WriteInvitation(int gamePort, const std::string& downloadHost) const {
    ServerConfig config;
    config.selectedConfig = "friend";
    config.serverList = {{"friend", address, std::to_string(gamePort), 0, "", client.ToString()}};
    config.downloadHost = downloadHost;
    config.certificate = identity.certificate;
    Files::Write(folder + "/" + invitation, nlohmann::json(config).dump(4) + "\n");
}
}  // namespace Service
