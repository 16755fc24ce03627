#include "service/server/Server.h"

#include <poll.h>

#include "runtime/base/Log.h"
#include "service/server/Hosting.h"

namespace Service {
namespace {
constexpr size_t mostSessions = 256;
}

uint16_t Server::Listen(SERVER_TYPE type) {
    doors.push_back({type, Socket::Listen(0)});
    return doors.back().socket.port();
}

uint16_t Server::Listen(SERVER_TYPE type, Hosting& hosting) {
    const std::string& name = ::NameOf(type);
    doors.push_back({type, Socket::Listen(uint16_t(hosting.PortOf(name)), hosting.address), &hosting});
    const uint16_t port = doors.back().socket.port();
    hosting.Keep(name, port);
    return port;
}

bool Server::Serve(int milliseconds, std::span<const int> stop) {
    std::vector<pollfd> waits;
    for (int descriptor : stop) waits.push_back({descriptor, POLLIN, 0});
    for (auto& door : doors) waits.push_back({door.socket.get(), POLLIN, 0});
    for (auto& session : sessions)
        waits.push_back({session.stream.descriptor(), short(session.stream.unsent() ? POLLIN | POLLOUT : POLLIN), 0});
    poll(waits.data(), waits.size(), milliseconds);
    if (std::any_of(waits.begin(), waits.begin() + stop.size(), [](auto& wait) { return wait.revents; })) return false;

    // Who says nothing is only asked each second whether he is still there.
    const bool isSecondOver = seconds() >= nextSecond;
    auto wait = waits.begin() + long(stop.size() + doors.size());
    std::erase_if(sessions, [&](Session& session) {
        const bool isQuiet = !(wait++)->revents && !isSecondOver;
        if (isQuiet || session.Serve()) return false;
        OnClosed(session);
        return true;
    });
    for (auto& door : doors) Accept(door);
    if (isSecondOver) EverySecond();
    SendQueued();
    return true;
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

void Server::OnClosed(Session& gone) {
    if (gone.account && Find(gone.account) == &gone) tickets.Dropped(gone.account);
    TellTopics([&](Ongoing& topic) { topic.OnClosed(gone); });
    SendQueued();  // a request that is refused next takes back all that waits
}

double Server::seconds() const {
    return std::chrono::duration<double>(Session::Time::now() - begin).count() + skippedSeconds;
}

void Server::EverySecond() {
    nextSecond = seconds() + 1;
    try {
        for (auto& session : sessions) session.bulletins.TellNews(session);
    } catch (const std::exception& error) {
        Log::Error(error.what());
    }
    TellTopics([](Ongoing& topic) { topic.EverySecond(); });
}

bool Server::Transact(const std::function<void()>& work) {
    SendQueued();  // what was said before stands
    try {
        store.Transact([&] { return work(), true; });
        return true;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        DropQueued();
        return false;
    }
}

void Server::Accept(const Door& door) {
    while (Socket socket = door.socket.Accept()) {
        MakeRoom();
        if (sessions.size() < mostSessions)
            sessions.emplace_back(*this, door.type, std::move(socket),
                                  door.hosting ? &door.hosting->identity : nullptr);
    }
}

// Who hasn't even introduced himself keeps nobody out.
void Server::MakeRoom() {
    if (sessions.size() < mostSessions) return;
    auto stranger = std::ranges::find(sessions, false, &Session::accepted);
    if (stranger != sessions.end()) sessions.erase(stranger);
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
