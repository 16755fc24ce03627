/*
 * Talks with the parent process in lines of text: orders come by standard input, answers go to
 * standard output. Tell prints the name of a state and a number, and TellWhyNot picks the state
 * that explains a failed start. Obey reads one order, carries it out and answers.
 */
#include "service/Parent.h"

#include <poll.h>

#include <cstdio>
#include <filesystem>

#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "service/account/Keys.h"
#include "service/server/FolderLock.h"
#include "service/server/Server.h"

namespace Service::Parent {
namespace {
constexpr uintmax_t leastRoom = 5 * 1024 * 1024;  // the store's log grows to 4 MB
constexpr uintmax_t copiesAtStart = 2;            // one each day, and one before a new version's changes

// Output to a pipe is held back in a buffer; without the flush the parent would wait for a line
// that was already put.
void Say(const std::string& line) { std::puts(line.c_str()), std::fflush(stdout); }

// A store of 10 MB needs 5 + 2 * 10 = 25 MB free. Where the space can't be measured, the library
// gives the greatest number, and that counts as room.
bool HasRoom(const std::string& folder) {
    std::error_code none;
    const std::string store = folder + "/service.db";
    const uintmax_t size = Files::Exists(store) ? std::filesystem::file_size(store, none) : 0;
    return std::filesystem::space(folder, none).available >= leastRoom + copiesAtStart * size;
}

// What doesn't exist yet passes, since a first start has still to make it.
bool MayWrite(const std::string& path) { return access(path.c_str(), W_OK) == 0 || errno == ENOENT; }

// One line of standard input. Empty when there is none, or no end of it.
std::string ReadOrder() {
    pollfd input{STDIN_FILENO, POLLIN, 0};
    std::string line;
    // The first letter isn't waited for, but once a line has begun its rest is. The line keeps its
    // "\n", and one that input ends in the middle of is dropped.
    for (char letter = 0; letter != '\n'; line += letter)
        if (poll(&input, 1, line.empty() ? 0 : -1) <= 0 || read(STDIN_FILENO, &letter, 1) <= 0) return {};
    return line;
}

// So many seconds at once, and all that the service does in each of them.
void LiveThrough(Server& server, int seconds) {
    // "live 90" makes 90 rounds, the clock moving before each, while "later 90" moves it in one
    // leap and serves nothing between.
    for (; seconds > 0; --seconds) {
        Clock::MoveDate(TimeSpan::FromSeconds(1));
        server.skippedSeconds += 1;
        server.Serve(0, {});
    }
}
}  // namespace

void Tell(ServiceState state, int64_t number) { Say(::NameOf(state) + " " + std::to_string(number)); }

void TellWhyNot(const std::string& folder, const std::exception& error) {
    using enum ServiceState;
    // The errors that name their own cause come first. The folder is looked at only for the
    // others, and Failed is what remains when it can be written and has room.
    if (auto* damaged = dynamic_cast<const DamagedStoreError*>(&error))
        return Tell(Damaged, damaged->copy ? int64_t(damaged->copy->toUnix()) : 0);
    if (auto* replaced = dynamic_cast<const ReplacedStoreError*>(&error))
        return Tell(Replaced, int64_t(replaced->kept.toUnix()));
    if (dynamic_cast<const NewerStoreError*>(&error)) return Tell(Newer);
    if (dynamic_cast<const FolderLock::InUse*>(&error)) return Tell(InUse);
    if (!MayWrite(folder) || !MayWrite(folder + "/service.db")) return Tell(NoAccess);
    Tell(HasRoom(folder) ? Failed : NoRoom);
}

bool Obey(Server& server) {
    const std::string order = ReadOrder();
    const char* line = order.c_str();
    if (order.empty()) return false;
    // 128 letters and the closing zero, matching the %128s below.
    char login[129]{}, token[129]{};
    double seconds = 0;
    long account = 0;
    // The game doesn't wait for an answer to this.
    if (std::sscanf(line, "played %lf", &seconds) == 1) {
        server.playedAhead += seconds;
        return true;
    }
    if (order == "clubs\n") {
        Say(Keys::ClubsHere(server.store));
        return true;
    }
    if (order == "guests\n") {
        Say(server.hasGuests() ? "some" : "none");
        return true;
    }
    // The orders begin with different words, so one line fits one of these at most. A line that
    // fits none is answered with Ready too.
    if (std::sscanf(line, "date %lf", &seconds) == 1) Clock::SetUtcNow(DateTime::FromUnix(seconds));
    if (std::sscanf(line, "later %lf", &seconds) == 1) Clock::MoveDate(TimeSpan::FromSeconds(seconds));
    if (std::sscanf(line, "live %lf", &seconds) == 1) LiveThrough(server, int(seconds));
    if (std::sscanf(line, "key %ld %128s %128s", &account, login, token) == 3)
        Keys::GiveKey(server.store, account, login, token);
    Tell(ServiceState::Ready);
    return true;
}
}  // namespace Service::Parent
