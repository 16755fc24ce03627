#pragma once
#include "service/server/Server.h"

namespace Service {
// What operators announce to everybody by a row in the store: a notice for the ticker, or a time at which a ladder pays
// more. It reaches those who play within a second, and the others when they come to the lobby. The ticker also tells
// who plays what has become of the store's file.
class Bulletins : public Ongoing {
public:
    explicit Bulletins(Server& server) : server(server) {}

    void Subscribe(Session& player);  // from now on his game has a place for them
    void EverySecond() override;
    void OnClosed(Session& gone) override { readers.erase(&gone); }

private:
    struct Told {
        int64_t notice = 0;
        std::vector<std::tuple<int, int, int64_t>> hotTimes;  // type, rate, end
    };
    static void TellNews(Session& player, Told& told);
    static void TellNotice(Session& player, Told& told);
    static void TellHotTimes(Session& player, Told& told);
    void TellOfStore() const;

    Server& server;
    std::map<Session*, Told> readers;
};
}  // namespace Service
