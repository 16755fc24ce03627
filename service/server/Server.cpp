#include "service/server/Server.h"

#include <poll.h>

#include "runtime/base/LogLimit.h"
#include "service/server/Hosting.h"
#include "service/server/Places.h"

using namespace std::chrono_literals;

namespace Service {
namespace {
// A game has up to four connections. Friends have places of their own, so that the host always finds one.
constexpr size_t mostHere = 256, mostFriends = 192, mostOfOneFriend = 24;
constexpr int mostAccepted = 16;  // in one turn, by each door
constexpr auto turn = 5ms;        // for each friend
}  // namespace

uint16_t Server::Listen(SERVER_TYPE type) {
    doors.push_back({type, Socket::Listen(0)});
    return doors.back().socket.port();
}

uint16_t Server::Listen(SERVER_TYPE type, Hosting& hosting) {
    doors.push_back({type, hosting.Open(::NameOf(type)), &hosting});
    return doors.back().socket.port();
}

bool Server::hasGuests() const {
    return std::ranges::any_of(sessions, [](const Session& session) { return session.isGame && session.isSecure; });
}

bool Server::Serve(int milliseconds, std::span<const int> stop) {
    std::vector<pollfd> waits;
    for (int descriptor : stop) waits.push_back({descriptor, POLLIN, 0});
    for (auto& door : doors) waits.push_back({door.socket.get(), POLLIN, 0});
    for (auto& session : sessions)
        waits.push_back({session.isHasty() ? -1 : session.stream.descriptor(),
                         short(session.hasAnswersLeft() ? POLLOUT : POLLIN), 0});
    const bool isBusy = std::ranges::any_of(sessions, &Session::isReady);
    poll(waits.data(), waits.size(), isBusy ? 0 : milliseconds);
    if (std::any_of(waits.begin(), waits.begin() + stop.size(), [](auto& wait) { return wait.revents; })) return false;

    // Who says nothing is only asked each second whether he is still there.
    const bool isSecondOver = seconds() >= nextSecond;
    served.clear();
    auto next = sessions.begin();
    for (auto& wait : std::span(waits).subspan(stop.size() + doors.size()))
        if (auto session = next++; wait.revents || isSecondOver || session->isReady()) ServeOne(session);
    for (auto& door : doors) Accept(door);
    if (isSecondOver) EverySecond();
    SendQueued();
    return true;
}

void Server::ServeOne(Sessions::iterator session) {
    const auto begins = Session::Time::now();
    const bool isFriend = session->address;
    const LogLimit limit(isFriend || !session->accepted);
    auto& his = served[session->address];
    if (isFriend && his >= turn) return;
    const bool stays = session->Serve(isFriend ? begins + turn - his : Session::Time::time_point::max());
    his += Session::Time::now() - begins;
    if (!stays) {
        Drop(session);
    } else if (isFriend && his >= turn) {
        sessions.splice(sessions.end(), sessions, session);  // next time his other connections come first
    }
}

// What goes wrong in one topic holds up no other.
void Server::TellTopics(const std::function<void(Ongoing&)>& tell) {
    for (auto& [type, topic] : ongoing) {
        try {
            tell(*topic);
        } catch (const std::exception& error) {
            Log::Error(error.what());
        }
    }
}

void Server::Drop(Sessions::iterator gone) {
    if (gone->account && Find(gone->account) == &*gone) tickets.Dropped(gone->account);
    TellTopics([&](Ongoing& topic) { topic.OnClosed(*gone); });
    SendQueued();  // a request that is refused next takes back all that waits
    sessions.erase(gone);
}

double Server::seconds() const {
    return std::chrono::duration<double>(Session::Time::now() - begin).count() + skippedSeconds;
}

double Server::playSeconds() const {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return double(now.tv_sec) + double(now.tv_nsec) / 1e9 + skippedSeconds + playedAhead;
}

void Server::EverySecond() {
    nextSecond = seconds() + 1;
    for (auto& session : sessions) session.heard = 0;
    try {
        store.StayInFolder();
        store.BeginNextLogOnceFull();
    } catch (const std::exception& error) {  // so will each request
        Log::Error(error.what());
    }
    TellTopics([](Ongoing& topic) { topic.EverySecond(); });
}

bool Server::Transact(const std::function<void()>& work) {
    SendQueued();  // what was said before stands
    try {
        store.Transact([&] {
            work();
            return true;
        });
        return true;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        DropQueued();
        return false;
    }
}

void Server::Accept(const Door& door) {
    for (int left = mostAccepted; left; --left) {
        Socket socket = door.socket.Accept();
        if (!socket) return;
        if (HasPlaceFor(door, socket))
            sessions.emplace_back(*this, door.type, std::move(socket),
                                  door.hosting ? &door.hosting->identity : nullptr);
    }
}

bool Server::HasPlaceFor(const Door& door, const Socket& socket) {
    auto isPlaceAmong = [this](size_t most, auto counts) {
        return MakePlace(sessions, most, counts, [this](auto stranger) { Drop(stranger); });
    };
    if (!door.hosting) return isPlaceAmong(mostHere, [](auto& other) { return !other.isSecure; });
    const uint32_t address = socket.peerAddress();
    return isPlaceAmong(mostOfOneFriend, [&](auto& other) { return other.address == address; }) &&
           isPlaceAmong(mostFriends, [](auto& other) { return other.isSecure; });
}

Session* Server::Find(int64_t account) {
    if (!account) return nullptr;  // as those have it who aren't logged in
    auto found = std::ranges::find_if(
        sessions, [&](auto& session) { return session.account == account && session.isGame && !session.closing; });
    return found == sessions.end() ? nullptr : &*found;
}

void Server::As(int64_t account, const std::function<void(Session&)>& work) {
    if (auto* player = Find(account)) return work(*player);
    Session absent(*this, SERVER_TYPE::GSERVER, Socket());
    absent.account = account;
    work(absent);
}

std::pair<std::string, uint16_t> Server::AddressFor(const Session& player, SERVER_TYPE type) const {
    for (auto& door : doors)
        if (door.type == type && player.isSecure == (door.hosting != nullptr))
            return {door.hosting ? door.hosting->address : "127.0.0.1", door.socket.port()};
    return {};
}

void Server::End(int64_t account) {
    tickets.Withdraw(account);
    auto* session = Find(account);
    if (!session) return;
    session->closing = true;
    session->lastHeard = Session::Time::now();
}

void Server::SendQueued() {
    for (auto& session : sessions) session.SendQueued();
}

void Server::DropQueued() {
    for (auto& session : sessions) session.outbox.clear();
}
}  // namespace Service
