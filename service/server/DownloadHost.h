#pragma once
#include <optional>
#include <string>

#include "service/server/HttpServer.h"

namespace Service {
class Hosting;

// Gives out the game's packages and what the login wants to know: as plain HTTP on this machine, or in TLS to friends.
class DownloadHost {
public:
    // The packages and their list, packages.json, as they were packed. All is read anew for each request: documents in
    // `folder` (server_config.json, whitelist.json …) go before the usual ones, and so do packages in its "packages".
    DownloadHost(std::string packages, std::string folder, Hosting* hosting = nullptr);

    const std::string& address() const { return address_; }
    uint16_t port() const { return server.port(); }

private:
    DownloadHost(std::string packages, std::string folder, Hosting* hosting, Socket door);

    HttpServer::Content Find(const std::string& path) const;
    std::string PatchList() const;
    // Both are empty when there is none.
    std::string Document(const std::string& name) const;
    Descriptor Package(const std::string& name) const;

    const std::string packages, folder, serverConfig, address_;
    HttpServer server;  // the last member: it asks the others
};
}  // namespace Service
