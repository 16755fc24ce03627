#pragma once
#include <map>

#include "service/duel/QuickRoom.h"

namespace Service::Duel {
// Who looks for anybody to play, and who may ask for another match. When nobody comes, a neighbour does.
class QuickMatching : public Ongoing {
public:
    explicit QuickMatching(Server& server) : server(server) { QuickRoom::TakeUp(server); }
    // As the service begins: a match whose last play was over is booked before anybody logs in.
    static void TakeUp(Server& server) {
        server.Transact([&] { server.The<QuickMatching>(); });
    }

    // Two who want the same match are brought together at once.
    void Join(Session& player, int playTypeTID, int quickTeamTID);
    void Leave(Session& player);  // also the room that he was just called into

    bool IsSearching(int64_t account) const;
    bool IsFree(int64_t account) const;  // he neither searches nor sits in a room, nor does a neighbour play a cup
    Net::ReturnCode WhyBusy(int64_t account) const;  // for who isn't
    void Meet(QuickRoom::Kind kind, int playTypeTID, int64_t host, int64_t guest);

    // He has come to the lobby: what became of his matches, and whether one goes on without him.
    void Welcome(Session& player);
    // To that match, or to the news of it once it has ended; false when there is neither.
    bool LeadBack(Session& player);

    void NotePlayed(int64_t one, int64_t other);
    bool HavePlayed(int64_t one, int64_t other) const;  // it was the latest match of both

    void EverySecond() override;
    void OnClosed(Session& gone) override;

private:
    struct Search {
        Session* player;
        int playTypeTID, quickTeamTID;
        double isAloneAt;  // a neighbour comes then, in the server's seconds
    };

    bool WithLeftMatch(Session& player, void (QuickRoom::*act)(Session&, const Room&) const);
    static bool TellNews(Session& player);  // false when there are none
    void MeetNeighbour(const Search& search);

    Server& server;
    std::vector<Search> searches;
    std::map<int64_t, int64_t> lastOpponents;
};
}  // namespace Service::Duel
