#pragma once
#include <memory>
#include <string>
#include <thread>

namespace httplib {
class Server;
}

namespace Service {
// Gives out the game's packages and what the login wants to know, as plain HTTP and on this machine only.
class DownloadHost {
public:
    // The packages and their list, packages.json, as they were packed. All is read anew for each request: documents in
    // `folder` (server_config.json, whitelist.json …) go before the usual ones, and so do packages in its "packages".
    DownloadHost(std::string packages, std::string folder);
    ~DownloadHost();

    std::string address() const { return "http://127.0.0.1:" + std::to_string(port); }

private:
    std::string PatchList() const;
    // Both are empty when there is none.
    std::string Document(const std::string& name) const;
    std::string Package(const std::string& name) const;

    std::string packages, folder;
    std::unique_ptr<httplib::Server> server;
    int port = 0;
    std::thread thread;
};
}  // namespace Service
