#include <sys/file.h>
#include <sys/signalfd.h>

#include <csignal>
#include <cstdio>
#include <nlohmann/json.hpp>

#include "foundation/tables/TableRegister.h"
#include "net/wire/ServerConfig.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "service/DownloadHost.h"
#include "service/Gate.h"
#include "service/Server.h"

using namespace Service;

namespace {
constexpr auto help = R"(rexball-service --data DIR [--with-parent]

The game's own server, for this machine only. It keeps all accounts in DIR/service.db and tells the game where it
listens in DIR/server_config.json. Its download host gives out the packages beside it. DIR/gate.json says who
may log in (docs/login.md).

  --data DIR      the game's data folder
  --with-parent   end when standard input is closed, and say "ready" on standard output
)";

// Two services must not share one folder. The one before may still be ending.
Descriptor LockFolder(const std::string& folder) {
    Descriptor lock(open((folder + "/service.lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0600));
    if (!lock) throw Error("can't write into " + folder + ": " + std::strerror(errno));
    for (int tries = 50; tries; --tries, usleep(100'000))
        if (flock(lock.get(), LOCK_EX | LOCK_NB) == 0) return lock;
    throw Error("another service uses " + folder);
}

int EndSignals() {
    sigset_t signals;
    sigemptyset(&signals);
    for (int signal : {SIGTERM, SIGINT, SIGHUP}) sigaddset(&signals, signal);
    sigprocmask(SIG_BLOCK, &signals, nullptr);
    return signalfd(-1, &signals, SFD_CLOEXEC);
}

void WriteConfig(const std::string& folder, const Guid& client, uint16_t port, const std::string& downloadHost) {
    ServerConfig config;
    config.selectedConfig = "local";
    Gate gate = Gate::Read(folder);
    config.serverList = {{"local", "127.0.0.1", std::to_string(port), gate.QAstate, gate.QAmsg, client.ToString()}};
    config.downloadHost = downloadHost;
    Files::Write(folder + "/server_config.json", nlohmann::json(config).dump(4) + "\n");
}

// Those the handlers use are linked, and no others.
void LoadTables() {
    for (ITable* table : TableRegister::Known()) table->Initialize();
}

void Run(const std::string& folder, bool withParent) {
    std::vector<int> ends{EndSignals()};
    if (withParent) ends.push_back(0);
    std::signal(SIGXFSZ, SIG_IGN);  // a file that may not grow fails one request, as a full disk does
    Files::MakeFolder(folder);
    auto lock = LockFolder(folder);
    Files::Write(folder + "/service.pid", std::to_string(getpid()) + "\n");
    LoadTables();
    Store store(folder + "/service.db");
    Server server(store, Guid::Random());
    server.gateFolder = folder;
    DownloadHost downloads(std::filesystem::read_symlink("/proc/self/exe").parent_path() / "content", folder);
    WriteConfig(folder, server.client, server.Listen(SERVER_TYPE::GSERVER), downloads.address());
    if (withParent) std::puts("ready"), std::fflush(stdout);
    while (server.Serve(1000, ends)) {
    }
}
}  // namespace

int main(int count, char** words) {
    std::string folder;
    bool withParent = false;
    for (int i = 1; i < count; ++i) {
        std::string_view word = words[i];
        if (word == "--data" && i + 1 < count) {
            folder = words[++i];
        } else if (word == "--with-parent") {
            withParent = true;
        } else {
            std::fputs(help, word == "--help" ? stdout : stderr);
            return word == "--help" ? 0 : 2;
        }
    }
    if (folder.empty()) {
        std::fputs(help, stderr);
        return 2;
    }
    try {
        Run(folder, withParent);
        return 0;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        return 1;
    }
}
