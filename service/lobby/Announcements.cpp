#include "service/lobby/Announcements.h"

#include "cards/tables/PlayerTBL.h"
#include "protocol/packets/NoticePackets.h"
#include "runtime/base/Random.h"
#include "service/account/Names.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Stars.h"
#include "service/server/Day.h"
#include "service/server/Server.h"

namespace Service {
namespace {
constexpr int awards = 2;  // the group of the greatest cards

Net::E_BROADCAST_MESSAGE ToMessage(Store& store, int64_t account, CardNews news, int cardTID, int64_t figure) {
    const bool isLevel = news == CardNews::Enhanced;
    return {.broadcastType = int(news),
            .name = Names::Of(store, account),
            .cardTID = cardTID,
            .count = isLevel ? int(figure) : 0,
            .amount = isLevel ? 0 : figure};
}

// The stars of neighbours' clubs who came in the last days, or whom their owners have enhanced. What they buy and sell,
// the market tells.
class LuckOfNeighbours : public Ongoing {
public:
    explicit LuckOfNeighbours(Server& server) : server(server), told(Latest()) {}

    void EverySecond() override {
        if (told == Latest()) return;
        told = Latest();
        if (auto news = News()) server.SendAll(*news);
    }
    // One after the other, so that nobody hears the same soon again.
    std::optional<Net::E_BROADCAST_MESSAGE> News() const {
        const auto stars = LatelyInTheNews();
        if (stars.empty()) return {};
        const auto& star = stars[size_t(Latest()) % stars.size()];
        const int64_t price = star.isNew() ? PriceOf(star) : 0;
        const auto way = !star.isNew() ? CardNews::Enhanced : price ? CardNews::Won : WayOf(star);
        const auto news = ToMessage(server.store, star.account, way, star.card.tid,
                                    star.isNew() ? price : star.card.growth.enhanceCount);
        return news.name.empty() ? std::nullopt : std::optional(news);  // before they have moved in
    }

private:
    static constexpr int64_t seconds = 10 * 60;
    static int64_t Latest() { return Day::UnixNow() / seconds; }

    std::vector<Neighbours::Star> LatelyInTheNews() const {
        constexpr int days = 3;
        std::vector<Neighbours::Star> stars;
        for (int day = Day::Today(); day > Day::Today() - days; --day)
            for (auto& neighbour : NeighbourTBL::GetDatas())
                if (auto star = Neighbours::Star::Of(neighbour.accountID, day); star.isNew() || star.isRaised())
                    if (Neighbours::HasInLineup(server.store, star.account, star.card.tid))
                        stars.push_back(std::move(star));
        return stars;
    }
    // 0 for one who didn't come from the market.
    int64_t PriceOf(const Neighbours::Star& star) const {
        return server.store
            .Value<int64_t>("SELECT soldFor FROM listing WHERE buyer = ? AND tid = ? AND soldFor > 0", star.account,
                            star.card.tid)
            .value_or(0);
    }
    static CardNews WayOf(const Neighbours::Star& star) {
        constexpr std::array ways{CardNews::OutOfAPack, CardNews::OutOfAPack, CardNews::Signed, CardNews::TradedFor};
        Random luck(uint64_t(star.card.uid), "ways of stars");
        return ways[size_t(luck.Int(0, int(ways.size())))];
    }

    Server& server;
    int64_t told;
};
}  // namespace

void AnnounceCard(Session& player, CardNews news, int cardTID, int64_t figure) {
    AnnounceCard(player.server, player.account, news, cardTID, figure);
}

void AnnounceCard(Server& server, int64_t account, CardNews news, int cardTID, int64_t figure) {
    if (PlayerTBL::GetData(cardTID)->cardGroupTID == awards)
        server.SendAll(ToMessage(server.store, account, news, cardTID, figure));
}

void HearOfNeighbours(Session& player) {
    if (auto news = player.server.The<LuckOfNeighbours>().News()) player.Send(*news);
}
}  // namespace Service
