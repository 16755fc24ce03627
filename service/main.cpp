#include <poll.h>
#include <sys/file.h>
#include <sys/resource.h>
#include <sys/signalfd.h>

#include <csignal>
#include <cstdio>
#include <nlohmann/json.hpp>

#include "foundation/config/ServerConfig.h"
#include "foundation/tables/TableRegister.h"
#include "net/wire/ServiceState.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Random.h"
#include "service/account/Keys.h"
#include "service/championship/Progress.h"
#include "service/server/DownloadHost.h"
#include "service/server/Gate.h"
#include "service/server/Hosting.h"
#include "service/server/Server.h"
#include "service/server/StoreKeeper.h"

using namespace Service;

namespace {
constexpr uintmax_t leastRoom = 1024 * 1024, copiesAtStart = 2;  // one each day, and one before a new version's changes
constexpr auto help = R"(rexball-service --data DIR [--listen ADDRESS] [--with-parent] [--date SECONDS] [--seed N]

The game's own server, for this machine only unless it is told to listen. It keeps all accounts in DIR/service.db and
tells the game where it listens in DIR/server_config.json. Its download host gives out the packages beside it.
DIR/gate.json says who may log in (docs/login.md).

  --data DIR      the game's data folder
  --listen ADDRESS  let in friends on other machines, who reach this one by that address, in TLS. They need the file
                  DIR/rexball-friend.json, and play with: ./play --join FILE
  --with-parent   end when standard input is closed, and say "Ready" on standard output, or why it can't be
                  (src/net/wire/ServiceState.h). On standard input it takes orders: see ObeyParent
  --go-back       begin with the last good copy of a damaged store. That one is kept as DIR/service.db.damaged
  --date SECONDS  the clock begins at that time, counted from 1970
  --seed N        the same chances again
)";

struct FolderInUse : Error {
    using Error::Error;
};

// Two services must not share one folder. The one before may still be ending.
Descriptor LockFolder(const std::string& folder) {
    Descriptor lock(open((folder + "/service.lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0600));
    if (!lock) throw Error("can't write into " + folder + ": " + std::strerror(errno));
    for (int tries = 50; tries; --tries, usleep(100'000))
        if (flock(lock.get(), LOCK_EX | LOCK_NB) == 0) return lock;
    throw FolderInUse("another service uses " + folder);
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

// The usual 1024 are few for friends, their matches and their downloads.
void RaiseDescriptorLimit() {
    rlimit limit{};
    getrlimit(RLIMIT_NOFILE, &limit);
    limit.rlim_cur = limit.rlim_max;
    setrlimit(RLIMIT_NOFILE, &limit);
}

void TellParent(const std::string& line) { std::puts(line.c_str()), std::fflush(stdout); }
void TellParent(ServiceState state, int64_t number = 0) { TellParent(::NameOf(state) + " " + std::to_string(number)); }

// Why the service can't start, for a game that explains it to the player.
void TellReason(const std::string& folder, const std::exception& error) {
    using enum ServiceState;
    if (auto* damaged = dynamic_cast<const DamagedStoreError*>(&error))
        return TellParent(Damaged, damaged->copy ? int64_t(damaged->copy->toUnix()) : 0);
    if (dynamic_cast<const NewerStoreError*>(&error)) return TellParent(Newer);
    if (dynamic_cast<const FolderInUse*>(&error)) return TellParent(InUse);
    for (auto& path : {folder, folder + "/service.db"})
        if (access(path.c_str(), W_OK) != 0 && errno != ENOENT) return TellParent(NoAccess);
    std::error_code none;
    const std::string store = folder + "/service.db";
    const uintmax_t size = Files::Exists(store) ? std::filesystem::file_size(store, none) : 0;
    TellParent(std::filesystem::space(folder, none).available < leastRoom + copiesAtStart * size ? NoRoom : Failed);
}

// So many seconds at once, and all that the service does in each of them.
void LiveThrough(Server& server, int seconds) {
    for (; seconds > 0; --seconds) {
        Clock::MoveDate(TimeSpan::FromSeconds(1));
        server.skippedSeconds += 1;
        server.Serve(0, {});
    }
}

// False when there is none: the parent has ended, or a signal ends the service.
bool ObeyParent(Server& server) {
    Store& store = server.store;
    pollfd input{STDIN_FILENO, POLLIN, 0};
    char line[512]{}, login[129]{}, token[129]{};
    if (poll(&input, 1, 0) <= 0 || read(STDIN_FILENO, line, sizeof line - 1) <= 0) return false;
    double seconds = 0;
    long account = 0;
    if (std::sscanf(line, "date %lf", &seconds) == 1) Clock::SetUtcNow(DateTime::FromUnix(seconds));
    if (std::sscanf(line, "later %lf", &seconds) == 1) Clock::MoveDate(TimeSpan::FromSeconds(seconds));
    if (std::sscanf(line, "live %lf", &seconds) == 1) LiveThrough(server, int(seconds));
    if (std::string_view(line) == "clubs\n") return TellParent(Keys::ClubsHere(store)), true;
    if (std::sscanf(line, "key %ld %128s %128s", &account, login, token) == 3)
        Keys::GiveKey(store, account, login, token);
    TellParent(ServiceState::Ready);
    return true;
}

void LoadTables() {
    for (ITable* table : TableRegister::Known()) table->Initialize();
}

// The doors that are open to other machines too.
void LetFriendsIn(Server& server, Hosting& hosting, DownloadHost& downloads) {
    const int games = server.Listen(SERVER_TYPE::GSERVER, hosting),
              matches = server.Listen(SERVER_TYPE::ASERVER, hosting),
              championships = server.Listen(SERVER_TYPE::CHAMPSERVER, hosting);
    const bool isNew = hosting.WriteInvitation(games, downloads.address());
    std::fprintf(stderr, "Friends join with the file %s/%s, through the ports %d, %d, %d and %d.\n",
                 hosting.folder.c_str(), Hosting::invitation, games, matches, championships, downloads.port());
    if (isNew)
        std::fputs("That file has changed: give it to your friends again, the old one lets nobody in.\n", stderr);
}

void Run(const std::string& folder, const std::string& address, bool withParent, bool goesBack) {
    std::vector<int> ends{EndSignals()};
    if (withParent) ends.push_back(0);
    std::signal(SIGXFSZ, SIG_IGN);  // a file that may not grow fails one request, as a full disk does
    RaiseDescriptorLimit();
    Files::MakeFolder(folder);
    auto lock = LockFolder(folder);
    Files::Write(folder + "/service.pid", std::to_string(getpid()) + "\n");
    LoadTables();
    const StoreKeeper keeper(folder + "/service.db");
    if (goesBack) keeper.GoBack();
    keeper.Check();
    Store store(folder + "/service.db");
    std::optional<Hosting> hosting;
    int takenPort = 0;  // the host plays alone then
    try {
        if (!address.empty()) hosting.emplace(folder, address);
    } catch (const Socket::PortTaken& taken) {
        takenPort = taken.port;
        Log::Warning(std::string("Friends can't join: ") + taken.what());
    }
    Server server(store, hosting ? hosting->client : Guid::Random());
    server.gateFolder = folder;
    const std::string packages = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "content";
    DownloadHost downloads(packages, folder);
    server.Listen(SERVER_TYPE::ASERVER);
    server.Listen(SERVER_TYPE::CHAMPSERVER);
    server.The<Cups::Calendar>().EverySecond();
    WriteConfig(folder, server.client, server.Listen(SERVER_TYPE::GSERVER), downloads.address());
    std::optional<DownloadHost> downloadsForFriends;
    if (hosting) LetFriendsIn(server, *hosting, downloadsForFriends.emplace(packages, folder, &*hosting));
    if (withParent) TellParent(takenPort ? ServiceState::Alone : ServiceState::Ready, takenPort);
    while (server.Serve(1000, ends) || (withParent && ObeyParent(server))) {
    }
}
}  // namespace

int main(int count, char** words) {
    std::string folder, address;
    bool withParent = false, goesBack = false;
    for (int i = 1; i < count; ++i) {
        std::string_view word = words[i];
        if (word == "--data" && i + 1 < count) {
            folder = words[++i];
        } else if (word == "--listen" && i + 1 < count) {
            address = words[++i];
        } else if (word == "--date" && i + 1 < count) {
            Clock::SetUtcNow(DateTime::FromUnix(std::atof(words[++i])));
        } else if (word == "--seed" && i + 1 < count) {
            Random::SeedAll(std::strtoull(words[++i], nullptr, 10));
        } else if (word == "--with-parent") {
            withParent = true;
        } else if (word == "--go-back") {
            goesBack = true;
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
        Run(folder, address, withParent, goesBack);
        return 0;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        if (withParent) TellReason(folder, error);
        return 1;
    }
}
