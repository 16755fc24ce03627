#include <sys/resource.h>
#include <sys/signalfd.h>

#include <csignal>
#include <cstdio>
#include <nlohmann/json.hpp>

#include "foundation/config/ServerConfig.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Random.h"
#include "service/Parent.h"
#include "service/account/NewAccounts.h"
#include "service/championship/Progress.h"
#include "service/duel/QuickMatching.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/DownloadHost.h"
#include "service/server/FolderLock.h"
#include "service/server/Gate.h"
#include "service/server/Hosting.h"
#include "service/server/Server.h"
#include "service/server/StoreKeeper.h"

using namespace Service;

namespace {
constexpr auto help = R"(rexball-service --data DIR [--listen ADDRESS] [--with-parent] [--date SECONDS] [--seed N]

The game's own server, for this machine only unless it is told to listen. It keeps all accounts in DIR/service.db and
tells the game where it listens in DIR/server_config.json. Its download host gives out the packages beside it.
DIR/gate.json says who may log in (docs/login.md).

  --data DIR      the game's data folder
  --listen ADDRESS  let in friends on other machines, who reach this one by that address, in TLS. They need the file
                  DIR/rexball-friend.json, and play with: ./play --join FILE
  --with-parent   end when standard input is closed, and say "Ready" on standard output, or why it can't be
                  (src/net/wire/ServiceState.h). On standard input it takes orders: see service/Parent.cpp
  --go-back       begin with the last good copy of a damaged store. That one is kept as DIR/service.db.damaged.
                  Or with what the store held when another file took its place; that file is kept among the copies
  --go-on         begin with the file that took its place
  --date SECONDS  the clock begins at that time, counted from 1970
  --seed N        the same chances again
)";

struct Options {
    std::string folder, address;  // without an address friends stay outside
    bool hasParent = false;
    SaveChoice choice{};
};

// None when the words make no sense.
std::optional<Options> ReadOptions(int count, char** words) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        if (word == "--with-parent") {
            options.hasParent = true;
        } else if (word == "--go-back") {
            options.choice = SaveChoice::GoBack;
        } else if (word == "--go-on") {
            options.choice = SaveChoice::GoOn;
        } else if (i + 1 == count) {
            return {};
        } else if (word == "--data") {
            options.folder = words[++i];
        } else if (word == "--listen") {
            options.address = words[++i];
        } else if (word == "--date") {
            Clock::SetUtcNow(DateTime::FromUnix(std::atof(words[++i])));
        } else if (word == "--seed") {
            Random::SeedAll(std::strtoull(words[++i], nullptr, 10));
        } else {
            return {};
        }
    }
    return options.folder.empty() ? std::nullopt : std::optional(options);
}

int EndSignals() {
    sigset_t signals;
    sigemptyset(&signals);
    for (int signal : {SIGTERM, SIGINT, SIGHUP}) sigaddset(&signals, signal);
    sigprocmask(SIG_BLOCK, &signals, nullptr);
    return signalfd(-1, &signals, SFD_CLOEXEC);
}

// The usual 1024 are few for friends, their matches and their downloads.
void RaiseDescriptorLimit() {
    rlimit limit{};
    getrlimit(RLIMIT_NOFILE, &limit);
    limit.rlim_cur = limit.rlim_max;
    setrlimit(RLIMIT_NOFILE, &limit);
}

void LoadTables() {
    for (ITable* table : TableRegister::Known()) table->Initialize();
}

void WriteConfig(const std::string& folder, const Guid& client, uint16_t port, const std::string& downloadHost) {
    ServerConfig config;
    config.selectedConfig = "local";
    Gate gate = Gate::Read(folder);
    config.serverList = {{"local", "127.0.0.1", std::to_string(port), gate.QAstate, gate.QAmsg, client.ToString()}};
    config.downloadHost = downloadHost;
    Files::Write(folder + "/server_config.json", nlohmann::json(config).dump(4) + "\n");
}

// The doors that are open to other machines too.
void LetFriendsIn(Server& server, Hosting& hosting, const DownloadHost& downloads) {
    const int games = server.Listen(SERVER_TYPE::GSERVER, hosting),
              matches = server.Listen(SERVER_TYPE::ASERVER, hosting),
              championships = server.Listen(SERVER_TYPE::CHAMPSERVER, hosting);
    const bool isNew = hosting.WriteInvitation(games, downloads.address());
    std::fprintf(stderr, "Friends join with the file %s/%s, through the ports %d, %d, %d and %d.\n",
                 hosting.folder.c_str(), Hosting::invitation, games, matches, championships, downloads.port());
    if (isNew)
        std::fputs("That file has changed: give it to your friends again, the old one lets nobody in.\n", stderr);
}

void Serve(Store& store, const Options& options, std::span<const int> ends) {
    std::optional<Hosting> hosting;
    ServiceState state = ServiceState::Ready;
    int takenPort = 0;
    const auto playAlone = [&](ServiceState why, const Error& error) {
        state = why;
        Log::Warning(std::string("Friends can't join: ") + error.what());
    };
    try {
        if (!options.address.empty()) hosting.emplace(options.folder, options.address);
    } catch (const Socket::PortTaken& taken) {
        takenPort = taken.port;
        playAlone(ServiceState::Alone, taken);
    } catch (const Socket::UnknownHost& unknown) {
        playAlone(ServiceState::Unfound, unknown);
    }
    Server server(store, hosting ? hosting->client : Guid::Random());
    server.gateFolder = options.folder;
    const std::string packages = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "content";
    const DownloadHost downloads(packages, options.folder);
    server.Listen(SERVER_TYPE::ASERVER);
    server.Listen(SERVER_TYPE::CHAMPSERVER);
    server.The<Cups::Calendar>().EverySecond();
    Duel::QuickMatching::TakeUp(server);
    WriteConfig(options.folder, server.client, server.Listen(SERVER_TYPE::GSERVER), downloads.address());
    std::optional<DownloadHost> downloadsForFriends;
    if (hosting) LetFriendsIn(server, *hosting, downloadsForFriends.emplace(packages, options.folder, &*hosting));
    if (options.hasParent) Parent::Tell(state, takenPort);
    while (server.Serve(1000, ends) || (options.hasParent && Parent::Obey(server))) {
    }
    server.The<Duel::Rooms>().OnServiceEnds();
}

void Run(const Options& options) {
    std::vector<int> ends{EndSignals()};
    if (options.hasParent) ends.push_back(STDIN_FILENO);
    std::signal(SIGXFSZ, SIG_IGN);  // a file that may not grow fails one request, as a full disk does
    RaiseDescriptorLimit();
    Files::MakeFolder(options.folder);
    const FolderLock lock(options.folder);
    Files::Write(options.folder + "/service.pid", std::to_string(getpid()) + "\n");
    LoadTables();
    const std::string path = options.folder + "/service.db";
    const StoreKeeper keeper(path);
    if (options.choice == SaveChoice::GoBack) keeper.GoBack();
    if (options.choice == SaveChoice::GoOn) keeper.GoOn();
    keeper.Check();
    Store store(path);
    NewAccounts::ForgetUnused(store);
    Neighbours::FollowTable(store);
    Serve(store, options, ends);
}
}  // namespace

int main(int count, char** words) {
    using namespace std::string_view_literals;
    if (std::ranges::count(std::span(words, size_t(count)), "--help"sv)) {
        std::fputs(help, stdout);
        return 0;
    }
    const auto options = ReadOptions(count, words);
    if (!options) {
        std::fputs(help, stderr);
        return 2;
    }
    try {
        Run(*options);
        return 0;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        if (options->hasParent) Parent::TellWhyNot(options->folder, error);
        return 1;
    }
}
