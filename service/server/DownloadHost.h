#pragma once
#include <memory>
#include <string>
#include <thread>

namespace httplib {
class Server;
}

namespace Service {
class Hosting;

// Gives out the game's packages and what the login wants to know: as plain HTTP on this machine, or in TLS to others.
class DownloadHost {
public:
    // The packages and their list, packages.json, as they were packed. All is read anew for each request: documents in
    // `folder` (server_config.json, whitelist.json …) go before the usual ones, and so do packages in its "packages".
    DownloadHost(std::string packages, std::string folder, Hosting* hosting = nullptr);
    ~DownloadHost();

    const std::string& address() const { return address_; }

private:
    std::string PatchList() const;
    // Both are empty when there is none.
    std::string Document(const std::string& name) const;
    std::string Package(const std::string& name) const;

    std::string packages, folder, serverConfig = "server_config.json", address_;
    std::unique_ptr<httplib::Server> server;
    std::thread thread;
};
}  // namespace Service
