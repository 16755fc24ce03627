/*
 * A lock on the data folder decides which game is the first; it goes with the process, however
 * that ends. A later game that finds it taken connects to a socket in the same folder and waits
 * for one byte. The first game sends that byte from isCalled, so an answer proves that its frames
 * are running, not merely that the process exists.
 */
#include "runtime/driver/SoleGame.h"

#include <SDL.h>
#include <fcntl.h>
#include <poll.h>
#include <sys/file.h>
#include <sys/socket.h>
#include <sys/un.h>
#include <unistd.h>

#include <cstdio>

#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"

namespace {
constexpr const char* callName = "game.socket";
constexpr int patienceMilliseconds = 5000;  // it may just be starting itself

// By way of the open folder, since a path of its own may be too long for an address.
sockaddr_un CallAddress(const Descriptor& folder) {
    sockaddr_un address{};
    address.sun_family = AF_UNIX;
    std::snprintf(address.sun_path, sizeof address.sun_path, "/proc/self/fd/%d/%s", folder.get(), callName);
    return address;
}

bool CallFirstGame(const Descriptor& folder) {
    constexpr int pause = 100;
    const sockaddr_un address = CallAddress(folder);
    // 5000 / 100 makes 50 tries, since the first game may hold the lock before its socket listens.
    for (int waited = 0; waited < patienceMilliseconds; waited += pause, usleep(pause * 1000)) {
        Socket call(socket(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0));
        if (connect(call.get(), reinterpret_cast<const sockaddr*>(&address), sizeof address) != 0) continue;
        pollfd answer{call.get(), POLLIN, 0};
        char heard = 0;
        // The kernel completes a connection before the game accepts it, so only the byte counts as
        // an answer.
        return poll(&answer, 1, patienceMilliseconds) > 0 && read(call.get(), &heard, 1) == 1;
    }
    return false;
}
}  // namespace

std::optional<SoleGame> SoleGame::Begin() {
    Descriptor folder(open(Folders::Data().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
    // Only EWOULDBLOCK means that another holds the lock; on any other failure the game starts all
    // the same.
    const bool isTaken = flock(folder.get(), LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK;
    if (!isTaken) return SoleGame(std::move(folder));
    if (CallFirstGame(folder)) {
        std::puts("Rexball 3 is open already: here is its window.");
    } else {
        constexpr const char* text = "The game is open already, but doesn't answer. Close it first, or wait a moment.";
        std::fprintf(stderr, "%s\n", text);
        SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, "Rexball 3", text, nullptr);
    }
    return {};
}

SoleGame::SoleGame(Descriptor lockedFolder)
    : folder(std::move(lockedFolder)), calls(socket(AF_UNIX, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0)) {
    // bind refuses a path that exists, even when nobody listens there any more.
    unlinkat(folder.get(), callName, 0);  // of a game that was killed
    const sockaddr_un address = CallAddress(folder);
    if (bind(calls.get(), reinterpret_cast<const sockaddr*>(&address), sizeof address) || listen(calls.get(), 4))
        Log::Warning(std::string("a second start won't find this window: ") + std::strerror(errno));
}

bool SoleGame::isCalled() const {
    // The socket doesn't block: with no caller this fails at once and the frame goes on.
    const Descriptor call(accept4(calls.get(), nullptr, nullptr, SOCK_CLOEXEC));
    // Without MSG_NOSIGNAL, a caller that has already gone would end this game with SIGPIPE.
    return call && send(call.get(), "!", 1, MSG_NOSIGNAL) == 1;
}
