#pragma once
#include <cstdint>
#include <tuple>
#include <vector>

namespace Service {
class Session;

// What operators announce to everybody by a row in the store: a notice for the ticker, or a time at which a ladder pays
// more. It reaches those who play within a second, and the others when they come to the lobby.
class Bulletins {
public:
    void Subscribe(Session& player);  // from now on his game has a place for them
    void TellNews(Session& player);
    static int HotTimeRate(Session& player, int type);  // so many times as much is paid: usually once

private:
    void TellNotice(Session& player);
    void TellHotTimes(Session& player);

    bool isSubscribed = false;
    int64_t toldNotice = 0;
    std::vector<std::tuple<int, int, int64_t>> toldHotTimes;  // type, rate, end
};
}  // namespace Service
